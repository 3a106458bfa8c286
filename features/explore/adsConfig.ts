import type { NavigateTo } from '@/ui/kit/screen/screenProps';

export interface SectionConfig {
  title: string;
  subtitle: string;
  /** 0 means a single row that scrolls horizontally. */
  numColumns: 0 | 1 | 2;
  /** The category tiles that open the same screen as "Lihat Semua" (see all). */
  tiles: readonly string[];
  /** Read out by screen readers, because the text of a category tile is a part of its picture. */
  tileTitle: string;
  openHome: (navigateTo: NavigateTo) => void;
  /** The name that is logged when a member opens the section's own screen. */
  logValue: string;
}

/** The sections of the explore screen, and the screen that each of them opens. */
export const adsConfig = {
  band: {
    title: 'Artist Spotlight',
    subtitle: 'Musisi & artist terbaru',
    numColumns: 0,
    tiles: ['band', 'artist'],
    tileTitle: 'Artist Spotlight',
    openHome: (navigateTo) => navigateTo('ArtistSpotlightScreen'),
    logValue: 'artist_spotlight',
  },
  velumeet: {
    title: 'Music Webinar',
    subtitle: 'Sesi webinar bareng musisi expert',
    numColumns: 0,
    tiles: ['vm_session'],
    tileTitle: 'Velumo Connect',
    openHome: (navigateTo) => navigateTo('VelumeetScreen'),
    logValue: 'velumo_connect',
  },
  learn: {
    title: 'Podcasts & Videos',
    subtitle: 'Edukasi musik dari podcasts & videos',
    numColumns: 0,
    tiles: ['vm_learn'],
    tileTitle: 'Velumo Learn',
    openHome: (navigateTo) => navigateTo('VelumoLearnScreen'),
    logValue: 'velumo_learn',
  },
  event_audition: {
    title: 'Events & Auditions',
    subtitle: 'Beragam aktivitas musik disini',
    numColumns: 0,
    tiles: ['event_audition', 'submission'],
    tileTitle: 'Event & Audition',
    openHome: (navigateTo) => navigateTo('Submission'),
    logValue: 'event_audition',
  },
  collaboration: {
    title: 'Collab Projects',
    subtitle: 'Berkolaborasi berkarya bersama',
    numColumns: 1,
    tiles: ['collaboration'],
    tileTitle: 'Collab',
    openHome: (navigateTo) => navigateTo('CollaborationScreen'),
    logValue: 'collaboration',
  },
  news: {
    title: 'Article & News',
    subtitle: 'Berita musik pilihan untuk kamu',
    numColumns: 2,
    tiles: ['news_update'],
    tileTitle: 'News',
    // Opens the news on top of the explore screen, and not in the tab of the timeline. So the back button returns here.
    openHome: (navigateTo) => navigateTo('TimelineScreen', { topicId: 13, allowBack: true }, 'push'),
    logValue: 'news',
  },
} satisfies Record<string, SectionConfig>;

export type SectionKey = keyof typeof adsConfig;
