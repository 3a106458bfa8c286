import type { AdRecord } from '@/core/api/records/adRecord';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';

/** One list of the hub. */
export type Section = 'sessionActive' | 'sessionExpired' | 'speaker';

export type Sections = Readonly<Record<Section, LoadedRecord<readonly AdRecord[]>>>;

export type HubRow = { readonly key: string; readonly section: Section } & (
  | { readonly kind: 'heading'; readonly title: string }
  /** Without a listing it stands for one that is still to come. */
  | { readonly kind: 'card'; readonly ads?: AdRecord; readonly hasLine: boolean }
  | { readonly kind: 'empty'; readonly text: string }
  | { readonly kind: 'failed' }
);

interface SectionTexts {
  title?: string;
  /** Missing where an empty section goes as a whole. */
  empty?: string;
}

const SECTION_TEXTS: Readonly<Record<Section, SectionTexts>> = {
  sessionActive: { title: 'Sesi tersedia', empty: 'Maaf, untuk saat ini belum ada\nSesi yang tersedia' },
  sessionExpired: { title: 'Sesi sebelumnya' },
  speaker: { empty: 'Maaf, untuk saat ini belum ada\nPembicara yang tersedia' },
};

const PLACEHOLDERS: readonly undefined[] = Array(5).fill(undefined);

/** A list with its heading, in each of its looks. */
export function sectionRows(section: Section, { record, failure }: Sections[Section]): readonly HubRow[] {
  const { title, empty } = SECTION_TEXTS[section];
  const heading: readonly HubRow[] = title ? [{ key: `${section} heading`, section, kind: 'heading', title }] : [];
  if (!record && failure) return [...heading, { key: `${section} failed`, section, kind: 'failed' }];
  if (record?.length === 0) {
    return empty ? [...heading, { key: `${section} empty`, section, kind: 'empty', text: empty }] : [];
  }
  const cards = (record ?? PLACEHOLDERS).map((ads, index, { length }): HubRow => {
    return { key: `${section} ${ads?.id_ads ?? `placeholder ${index}`}`, section, kind: 'card', ads, hasLine: index < length - 1 };
  });
  return [...heading, ...cards];
}
