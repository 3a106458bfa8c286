import type { AdRecord } from '@/core/api/records/adRecord';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';

/** A list on the start screen of the live sessions. */
export type Section = 'sessionActive' | 'sessionExpired' | 'speaker';

export type Sections = Readonly<Record<Section, LoadedRecord<readonly AdRecord[]>>>;

export type HubRow = { readonly key: string; readonly section: Section } & (
  | { readonly kind: 'heading'; readonly title: string }
  /** Without `ads`, the card is a placeholder that is shown while the listings are being loaded. */
  | { readonly kind: 'card'; readonly ads?: AdRecord; readonly hasLine: boolean }
  | { readonly kind: 'empty'; readonly text: string }
  | { readonly kind: 'failed' }
);

interface SectionTexts {
  title?: string;
  /** The text for an empty list. If it isn't set, an empty section is hidden. */
  empty?: string;
}

const SECTION_TEXTS: Readonly<Record<Section, SectionTexts>> = {
  sessionActive: { title: 'Sesi tersedia', empty: 'Maaf, untuk saat ini belum ada\nSesi yang tersedia' },
  sessionExpired: { title: 'Sesi sebelumnya' },
  speaker: { empty: 'Maaf, untuk saat ini belum ada\nPembicara yang tersedia' },
};

const PLACEHOLDERS: readonly undefined[] = Array(5).fill(undefined);

/** Returns the rows of a section: the heading, followed by cards, placeholders, an error or a text for an empty list. */
export function sectionRows(section: Section, { record, failure }: Sections[Section]): readonly HubRow[] {
  const { title, empty } = SECTION_TEXTS[section];
  const heading: readonly HubRow[] = title ? [{ key: `${section} heading`, section, kind: 'heading', title }] : [];
  if (!record && failure) return [...heading, { key: `${section} failed`, section, kind: 'failed' }];
  if (record?.length === 0) {
    return empty ? [...heading, { key: `${section} empty`, section, kind: 'empty', text: empty }] : [];
  }
  const cards = (record ?? PLACEHOLDERS).map((ads, index, { length }): HubRow => {
    return {
      key: `${section} ${ads?.id_ads ?? `placeholder ${index}`}`,
      section,
      kind: 'card',
      ads,
      hasLine: index < length - 1,
    };
  });
  return [...heading, ...cards];
}
