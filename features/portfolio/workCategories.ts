import { getExperiences, getProfileArts, getProfileSongs, getProfileVideos } from '@/core/api/endpoints/portfolio';
import { mapResult } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import { sendRequest } from '@/core/api/sendRequest';
import type { PictureSource } from '@/core/platform/picture';
import type { WorkCategory } from '@/core/services/routes/portfolio';
import type { Id } from '@/core/util/read';

/** The rows that the service returns for one work: a row for each picture of an artwork, or one row for any other work. */
export type GroupedWork = readonly [Journey, ...Journey[]];

interface CategoryPage {
  title: string;
  addCaption: string;
  bannerImage: PictureSource;
  numColumns: 1 | 2;
  load: (idUser: Id) => Promise<ApiResult<readonly GroupedWork[]>>;
}

const toGroupedWorks = (works: readonly Journey[]): readonly GroupedWork[] => works.map((work): GroupedWork => [work]);

/**
 * Groups the rows by artwork. The service returns one row for each picture, and the rows of an artwork have the same id.
 */
function groupedArtworks(rows: readonly Journey[]): readonly GroupedWork[] {
  const artworks = new Map<Id, [Journey, ...Journey[]]>();
  for (const row of rows) {
    const known = artworks.get(row.id_journey);
    if (known) known.push(row);
    else artworks.set(row.id_journey, [row]);
  }
  return [...artworks.values()].sort(([one], [other]) => Number(one.id_journey) - Number(other.id_journey));
}

export const WORKSPAGE: Readonly<Record<WorkCategory, CategoryPage>> = {
  song: {
    title: 'Song',
    addCaption: 'Add Song',
    bannerImage: require('@/assets/images/songBanner.png'),
    numColumns: 1,
    load: async (id_user) => mapResult(await sendRequest(getProfileSongs, { id_user }), toGroupedWorks),
  },
  video: {
    title: 'Video',
    addCaption: 'Add Video',
    bannerImage: require('@/assets/images/videoBanner.png'),
    numColumns: 1,
    load: async (id_user) => mapResult(await sendRequest(getProfileVideos, { id_user }), toGroupedWorks),
  },
  picture: {
    title: 'Picture',
    addCaption: 'Add Picture',
    bannerImage: require('@/assets/images/pictureBanner.png'),
    numColumns: 2,
    load: async (id_user) => mapResult(await sendRequest(getProfileArts, { id_user }), groupedArtworks),
  },
  journey: {
    title: 'Music Experience',
    addCaption: 'Add Experience',
    bannerImage: require('@/assets/images/musicBanner.png'),
    numColumns: 1,
    load: async (id_user) => mapResult(await sendRequest(getExperiences, { id_user }), ({ music }) => toGroupedWorks(music)),
  },
  performance: {
    title: 'Performance',
    addCaption: 'Add Experience',
    bannerImage: require('@/assets/images/performanceBanner.png'),
    numColumns: 1,
    load: async (id_user) =>
      mapResult(await sendRequest(getExperiences, { id_user }), ({ performance }) => toGroupedWorks(performance)),
  },
};
