import type { JourneyData } from '@/core/api/records/journey';
import type { PictureSource } from '@/core/platform/picture';

/** The default covers for linked songs without a cover, by the site that hosts the song. */
const SONG_SOURCES: Readonly<Record<'others' | 'soundcloud' | 'joox' | 'spotify', PictureSource>> = {
  others: require('@/assets/icons/songOthers.png'),
  soundcloud: require('@/assets/icons/songSoundcloud.png'),
  joox: require('@/assets/icons/songJoox.png'),
  spotify: require('@/assets/icons/songSpotify.png'),
};

const isKnown = (source = ''): source is keyof typeof SONG_SOURCES => Object.hasOwn(SONG_SOURCES, source);

export const songCover = ({ cover_image: cover, source_from: source }: JourneyData): PictureSource =>
  cover ? { uri: cover } : SONG_SOURCES[isKnown(source) ? source : 'others'];
