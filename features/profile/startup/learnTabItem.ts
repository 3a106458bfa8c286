import type { PictureSource } from '@/core/platform/picture';

interface LearnTabItem {
  title: string;
  subtitle: string;
  image: PictureSource;
}

const through = (medium: string) => `Belajar mengenai dunia startup melalui ${medium}`;

/** The ways of learning in the programme for startups, in the order of their tiles. */
export const LEARN_TAB_ITEM: readonly LearnTabItem[] = [
  { title: 'Webinar', subtitle: through('Webinar'), image: require('@/assets/images/bgTabLearnVideo.png') },
  {
    title: 'Video',
    subtitle: 'Belajar mengenai dunia Startup melalui Video',
    image: require('@/assets/images/bgTabLearnVideo.png'),
  },
  { title: 'Podcast', subtitle: through('Podcast'), image: require('@/assets/images/bgTabLearnPodcast.png') },
  { title: 'Forum', subtitle: through('Forum'), image: require('@/assets/images/bgTabLearnForum.png') },
  {
    title: 'Consult with The Expert',
    subtitle: 'Konsultasi dengan para ahli dibidangnya',
    image: require('@/assets/images/bgTabLearnKonsultasi.png'),
  },
  { title: 'Articles', subtitle: through('Artikel'), image: require('@/assets/images/bgTabLearnArtikel.png') },
];

/** The index of the tile "Video", the only tile that has content so far. */
export const VIDEO_TILE = 1;
