import type { AdRecord } from '@/core/api/records/adRecord';
import type { CollabScreenData } from '@/core/api/records/collabScreenData';
import type { FollowEntry } from '@/core/api/records/followEntry';
import type { Id } from '@/core/util/read';

/** As the service names the two lists. */
export type SectionName = 'collaboration' | 'collaborator';

type Match = { type: 'project'; ads: AdRecord } | { type: 'person'; ads: FollowEntry };

export type SearchRow =
  | Match
  | { type: 'heading'; section: SectionName }
  /** The way to the section's next page. */
  | { type: 'more'; section: SectionName };

interface Section {
  matches: readonly Match[];
  /** How many records of the service's list they stand for. */
  start: number;
  hasMore: boolean;
}

export type Found = Readonly<Record<SectionName, Section>>;

/** Of one section, and of the first look at both. */
export const SEARCH_PAGE = 5;

const SECTIONS = ['collaboration', 'collaborator'] as const;

const EMPTY: Section = { matches: [], start: 0, hasMore: false };

export const keyOfRow = (row: SearchRow): string => {
  if (row.type === 'project') return `project-${row.ads.id_ads}`;
  return row.type === 'person' ? `person-${row.ads.id_user}` : `${row.type}-${row.section}`;
};

/** The section with the next page behind what it has; no match comes twice. */
export function withPage(section: Section, name: SectionName, page: CollabScreenData): Section {
  const received: Match[] =
    name === 'collaboration'
      ? page.collaboration.map((ads) => ({ type: 'project', ads }))
      : page.collaborator.map((ads) => ({ type: 'person', ads }));
  const knownKeys = new Set(section.matches.map(keyOfRow));
  return {
    matches: [...section.matches, ...received.filter((match) => !knownKeys.has(keyOfRow(match)))],
    start: section.start + received.length,
    hasMore: received.length >= SEARCH_PAGE,
  };
}

export const foundIn = (page: CollabScreenData): Found => ({
  collaboration: withPage(EMPTY, 'collaboration', page),
  collaborator: withPage(EMPTY, 'collaborator', page),
});

/** After a project was deleted: the service's next page begins one earlier. */
export function withoutProject(found: Found, id: Id): Found {
  const { matches, start } = found.collaboration;
  const left = matches.filter((match) => match.type !== 'project' || match.ads.id_ads !== id);
  if (left.length === matches.length) return found;
  return { ...found, collaboration: { ...found.collaboration, matches: left, start: start - 1 } };
}

/** Each section that has something, under its heading. */
export const searchRows = (found: Found): SearchRow[] =>
  SECTIONS.flatMap((section): SearchRow[] => {
    const { matches, hasMore } = found[section];
    if (!matches.length && !hasMore) return [];
    return [{ type: 'heading', section }, ...matches, ...(hasMore ? [{ type: 'more', section } as const] : [])];
  });
