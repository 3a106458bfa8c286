import { NavigationService } from '@/core/services/navigationService';

/** `share` is the relative width of a tab. */
export const TABS = [
  { type: 'people', title: 'PEOPLE', share: 0.85 },
  { type: 'activity', title: 'ACTIVITY', share: 0.98 },
  { type: 'video', title: 'VIDEO', share: 0.72 },
  { type: 'podcast', title: 'PODCAST', share: 1 },
  { type: 'news', title: 'NEWS', share: 0.7 },
] as const;

export type TabType = (typeof TABS)[number]['type'];

interface Section {
  /** The name of the section in the response. It is also the section's id while it shows suggestions. */
  category: string;
  /** The section's id while it shows search results. */
  id: string;
  heading: string;
  /** The text of the filter chip. By default, this is the heading. */
  chip?: string;
  /** The heading while the section shows suggestions. By default, this is `heading`. */
  suggestionHeading?: string;
}

/** The sections of the search results, in the order in which they are shown. Suggestions keep the order of the response. */
export const SECTIONS: readonly Section[] = [
  { category: 'band', id: 'band', heading: 'Artist Spotlight', suggestionHeading: 'Band' },
  { category: 'collaboration', id: 'collaboration', heading: 'Collaboration' },
  { category: 'event', id: 'event', heading: 'Event' },
  { category: 'vm_session', id: 'vm_session', heading: 'Webinar' },
  { category: 'submission', id: 'submission', heading: 'Audition', chip: 'Submission' },
  { category: 'video', id: 'video', heading: 'Video' },
  { category: 'vc_album', id: 'podcast', heading: 'Podcast' },
  { category: 'news_update', id: 'news', heading: 'News' },
];

const openLearnHub = () => NavigationService.push('VelumoLearnScreen');

/**
 * The actions of the link "Lihat Semua" (see all), by section id. Sections without an entry have no link. For example, news
 * only have this link while they are suggestions, because their id is `news_update` then.
 */
export const LEVEL1: Readonly<Record<string, (() => void) | undefined>> = {
  vm_session: () => NavigationService.push('VelumeetScreen'),
  vc_album: openLearnHub,
  podcast: openLearnHub,
  video: () => NavigationService.push('VelumoLearnScreen', { tabToShow: 1 }),
  band: () => NavigationService.push('AdsScreenNoTab', { category: 'band' }),
  collaboration: () => NavigationService.push('CollaborationScreen'),
  submission: () => NavigationService.push('Submission'),
  news_update: () => NavigationService.push('TimelineScreen', { topicId: 13, allowBack: true }),
};

export const CITY_SUGGESTIONS = ['Jakarta Selatan', 'Bandung', 'Yogyakarta', 'Bekasi'];
export const JOB_SUGGESTIONS = [
  'Gitaris',
  'Vocalist',
  'Bassist',
  'Varirav',
  'Keyboardist',
  'Music Producer',
  'Song Writter',
  'Videographer',
];
export const GENRE_SUGGESTIONS = ['Pop', 'Rock', 'Indie', 'Jazz', 'Blues'];
