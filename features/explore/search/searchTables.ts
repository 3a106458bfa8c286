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

/**
 * The sections of the search results, in the order in which they are shown. `category` is the name of a section in the
 * response.
 */
export const SECTIONS = [
  { id: 'band', heading: 'Artist Spotlight', category: 'band' },
  { id: 'collaboration', heading: 'Collaboration', category: 'collaboration' },
  { id: 'event', heading: 'Event', category: 'event' },
  { id: 'vm_session', heading: 'Webinar', category: 'vm_session' },
  { id: 'submission', heading: 'Submission', category: 'submission' },
  { id: 'video', heading: 'Video', category: 'video' },
  { id: 'podcast', heading: 'Podcast', category: 'vc_album' },
  { id: 'news', heading: 'News', category: 'news_update' },
] as const;

const openLearnHub = () => NavigationService.push('VelumoLearnScreen');

/**
 * The actions of the link "Lihat Semua" (see all), by section id. Sections without an entry have no link. The ids for search
 * results are in `SECTIONS`. Before the member types, the screen shows suggestions instead. The id of a section with
 * suggestions is the category name in the response, for example `vc_album`.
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
