import type { AlbumCategory } from '@/core/api/records/settingValues';
import { readId, readNumber, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';

export interface LearnRoutes {
  PremiumVideoTeaser: { id_ads?: Id };
  PremiumVideoFull: { id_ads?: Id };
  VideoListScreen: undefined;
  /** `id_episode` is the episode that starts playing at once. */
  VelucastDetail: { id_ads?: Id; id_episode?: Id };
  VelucastScreen: undefined;
  /** If `category` only contains the id, the screen loads the category's name. */
  VelucastListAlbum: { category?: Pick<AlbumCategory, 'id_vc_album_category'> & Partial<AlbumCategory> };
  /** `tabToShow` is 0 for podcasts and 1 for videos. */
  VelumoLearnScreen: { tabToShow?: number } | undefined;
  /** `category` is the name of the category that is selected at first. */
  PodcastListScreen: { category?: string } | undefined;
  VelumoLearnAboutScreen: undefined;
}

export const learnLinks: LinkParameters<LearnRoutes> = {
  PremiumVideoTeaser: { id_ads: readId },
  // Only `PremiumVideoTeaser` checks whether the member may watch a whole video. So links can't choose one.
  PremiumVideoFull: {},
  VideoListScreen: {},
  VelucastDetail: { id_ads: readId, id_episode: readId },
  VelucastScreen: {},
  VelucastListAlbum: {},
  VelumoLearnScreen: { tabToShow: readNumber },
  PodcastListScreen: { category: readText },
  VelumoLearnAboutScreen: {},
};
