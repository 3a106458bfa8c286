import type { AdRecord } from '@/core/api/records/adRecord';
import type { CollabScreenData } from '@/core/api/records/collabScreenData';
import type { FollowEntry } from '@/core/api/records/followEntry';

/** The names that the service uses for the two lists of results: projects and members. */
export type SectionName = 'collaboration' | 'collaborator';

type Match = { type: 'project'; ads: AdRecord } | { type: 'person'; ads: FollowEntry };

export type SearchRow =
  | Match
  | { type: 'heading'; section: SectionName }
  /** The button that loads the next page of a section. */
  | { type: 'more'; section: SectionName };

interface Section {
  matches: readonly Match[];
  hasMore: boolean;
}

export type CollaborationSearchResults = Readonly<Record<SectionName, Section>>;

/** Number of results for each section in one response. */
export const SEARCH_PAGE_SIZE = 5;

const SECTIONS = ['collaboration', 'collaborator'] as const;

const EMPTY: Section = { matches: [], hasMore: false };

export const keyOfRow = (row: SearchRow): string => {
  if (row.type === 'project') return `project-${row.ads.id_ads}`;
  return row.type === 'person' ? `person-${row.ads.id_user}` : `${row.type}-${row.section}`;
};

/** Returns the section with another page added. Results that are already in the section aren't added again. */
export function withPage(section: Section, name: SectionName, page: CollabScreenData): Section {
  const received: Match[] =
    name === 'collaboration'
      ? page.collaboration.map((ads) => ({ type: 'project', ads }))
      : page.collaborator.map((ads) => ({ type: 'person', ads }));
  const knownKeys = new Set(section.matches.map(keyOfRow));
  return {
    matches: [...section.matches, ...received.filter((match) => !knownKeys.has(keyOfRow(match)))],
    hasMore: received.length >= SEARCH_PAGE_SIZE,
  };
}

export const resultsOf = (page: CollabScreenData): CollaborationSearchResults => ({
  collaboration: withPage(EMPTY, 'collaboration', page),
  collaborator: withPage(EMPTY, 'collaborator', page),
});

/** Returns the rows for all sections that have results or a next page. Each section starts with a heading. */
export const searchRows = (results: CollaborationSearchResults): SearchRow[] =>
  SECTIONS.flatMap((section): SearchRow[] => {
    const { matches, hasMore } = results[section];
    if (!matches.length && !hasMore) return [];
    return [{ type: 'heading', section }, ...matches, ...(hasMore ? [{ type: 'more', section } as const] : [])];
  });
