import { isFields, readFields, readId, readList, readText, readTexts } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readAdRecords } from './adRecord';
import type { AdRecord } from './adRecord';
import { readFeatureAbout } from './featureAbout';
import type { FeatureAbout } from './featureAbout';

export interface ExploreCategoryTile {
  /** The feature that it leads to. */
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

/** A few of everything that the service offers at the moment, under the names that the store keeps it by. */
export interface ExploreContent {
  readonly categoryList: readonly ExploreCategoryTile[];
  readonly artistList: readonly ExploreArtist[];
  readonly bandList: readonly AdRecord[];
  readonly gamificationData: FeatureAbout;
  readonly velumeetList: readonly AdRecord[];
  readonly videoList: readonly AdRecord[];
  readonly velucastList: readonly AdRecord[];
  readonly eventAuditionList: readonly AdRecord[];
  readonly collaborationList: readonly AdRecord[];
  readonly newsUpdateList: readonly AdRecord[];
}

/** The sections of the explore tab as they were last loaded; the phone's cache holds the same. */
export interface ExploreScreenData extends ExploreContent {
  readonly announcementList: readonly AdRecord[];
  /** The offer was loaded on this phone at least once. */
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

/** Reads what the store keeps, also from the phone's cache, which may be of an older app. */
export const readCachedContent = (cached: { readonly [K in keyof ExploreContent]?: unknown }): ExploreContent => ({
  categoryList: readList(cached.categoryList, readTile),
  artistList: readList(cached.artistList, readArtist),
  bandList: readAdRecords(cached.bandList),
  gamificationData: readFeatureAbout(cached.gamificationData),
  velumeetList: readAdRecords(cached.velumeetList),
  videoList: readAdRecords(cached.videoList),
  velucastList: readAdRecords(cached.velucastList),
  eventAuditionList: readAdRecords(cached.eventAuditionList),
  collaborationList: readAdRecords(cached.collaborationList),
  newsUpdateList: readAdRecords(cached.newsUpdateList),
});

/** Nothing when the answer holds no record: that isn't an empty offer. */
export function readExploreContent(result: unknown): ExploreContent | undefined {
  if (!isFields(result)) return undefined;
  return readCachedContent({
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
