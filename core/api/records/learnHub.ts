import { isFields, listOf, readFlag, readId, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readAdRecords } from './adRecord';
import type { AdRecord } from './adRecord';
import { readFeatureTitles } from './featureTitles';
import type { FeatureTitles } from './featureTitles';

export interface RecommendedEpisode {
  /** The id of the album that contains this episode. */
  id_ads: Id;
  id_episode: Id;
  image: string;
  title: string;
  speaker_name: string;
  is_premium: boolean;
}

export interface LearnPodcasts {
  popular_album: readonly AdRecord[];
  category: readonly { title: string; data: readonly AdRecord[] }[];
  recommend_episode: readonly RecommendedEpisode[];
}

/** The podcast albums and learning videos that the service recommends. */
export interface LearnHub {
  about: FeatureTitles;
  /** `undefined` if there are no podcasts. */
  podcast?: LearnPodcasts;
  video: readonly AdRecord[];
}

const readEpisode = recordOf<RecommendedEpisode>({
  id_ads: readId,
  id_episode: readId,
  image: readText,
  title: readText,
  speaker_name: readText,
  is_premium: readFlag,
});

const readPodcasts = recordOf<LearnPodcasts>({
  popular_album: readAdRecords,
  category: listOf(recordOf<LearnPodcasts['category'][number]>({ title: readText, data: readAdRecords })),
  recommend_episode: listOf(readEpisode),
});

export const readLearnHub = recordOf<LearnHub>({
  about: readFeatureTitles,
  podcast: (value) => (isFields(value) && Object.keys(value).length ? readPodcasts(value) : undefined),
  video: readAdRecords,
});
