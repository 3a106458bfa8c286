import { isFields, readFields, readId, readList, readText, readTexts } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readAdRecords } from './adRecord';
import type { AdRecord } from './adRecord';
import { readFeatureTitles } from './featureTitles';
import type { FeatureTitles } from './featureTitles';

export interface ExploreCategoryTile {
  /** The name of the feature that the tile opens. */
  category_name: string;
  image: string;
}

export interface ExploreArtist {
  id_user: Id;
  full_name: string;
  interest: readonly string[];
  profile_picture: string;
  created_at: string;
}

/** The content of the explore tab: a few items from each feature. The fields have the same names as in the Redux store. */
export interface ExploreContent {
  readonly categoryList: readonly ExploreCategoryTile[];
  readonly artistList: readonly ExploreArtist[];
  readonly bandList: readonly AdRecord[];
  readonly gamificationData: FeatureTitles;
  readonly velumeetList: readonly AdRecord[];
  readonly videoList: readonly AdRecord[];
  readonly velucastList: readonly AdRecord[];
  readonly eventAuditionList: readonly AdRecord[];
  readonly collaborationList: readonly AdRecord[];
  readonly newsUpdateList: readonly AdRecord[];
}

/** The content of the explore tab as it was last loaded. The phone's cache contains the same data. */
export interface ExploreScreenData extends ExploreContent {
  readonly announcementList: readonly AdRecord[];
  /** True if the content has been loaded on this phone at least once. */
  readonly isLoaded: boolean;
}

const readTile = (value: unknown): ExploreCategoryTile => {
  const { category_name, image } = readFields(value);
  return { category_name: readText(category_name), image: readText(image) };
};

const readArtist = (value: unknown): ExploreArtist => {
  const { id_user, full_name, interest, profile_picture, created_at } = readFields(value);
  return {
    id_user: readId(id_user),
    full_name: readText(full_name),
    interest: readTexts(interest),
    profile_picture: readText(profile_picture),
    created_at: readText(created_at),
  };
};

/**
 * Reads the content of the explore tab from a response or from the phone's cache. Checks every field, because the cached
 * content may have been stored by an older version of the app.
 */
export const readContentFields = (fields: { readonly [K in keyof ExploreContent]?: unknown }): ExploreContent => ({
  categoryList: readList(fields.categoryList, readTile),
  artistList: readList(fields.artistList, readArtist),
  bandList: readAdRecords(fields.bandList),
  gamificationData: readFeatureTitles(fields.gamificationData),
  velumeetList: readAdRecords(fields.velumeetList),
  videoList: readAdRecords(fields.videoList),
  velucastList: readAdRecords(fields.velucastList),
  eventAuditionList: readAdRecords(fields.eventAuditionList),
  collaborationList: readAdRecords(fields.collaborationList),
  newsUpdateList: readAdRecords(fields.newsUpdateList),
});

/**
 * Reads the response of the service. Returns `undefined` if the response is broken and contains no data. Without this check,
 * the explore tab would be empty instead of showing an error message.
 */
export function readExploreContent(result: unknown): ExploreContent | undefined {
  if (!isFields(result)) return undefined;
  return readContentFields({
    categoryList: result.category,
    artistList: result.artist,
    bandList: result.band,
    gamificationData: result.gamification,
    velumeetList: result.vm_session,
    videoList: result.video,
    velucastList: result.vc_album,
    eventAuditionList: result.event_audition,
    collaborationList: result.collaboration,
    newsUpdateList: result.news_update,
  });
}
