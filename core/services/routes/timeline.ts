import type { PostDraft, ShareParams } from '@/core/store/publication';
import { readFlag, readId, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import { oneOf } from './oneOf';

/** The timeline opens with the topic `paramsTopicId`. If this isn't set, `topicId` is used. */
interface TimelineParams {
  /** Set this if another screen opens the timeline. The back button then leads to that screen and not to the first tab. */
  allowBack?: boolean;
  defaultTab?: 'topics' | 'circle';
  paramsTopicId?: Id | number;
  topicId?: Id | number;
}

export interface TimelineRoutes {
  FeedPostScreen: Partial<PostDraft> | undefined;
  FeedPostTopic: PostDraft;
  FeedDetailScreen: { idTimeline: Id };
  LikesScreen: { idTimeline: Id };
  ShareScreen: ShareParams;
  TimelineScreen: TimelineParams | undefined;
}

export const timelineLinks: LinkParameters<TimelineRoutes> = {
  FeedPostScreen: { description: readText, role: oneOf('Community', 'Circle') },
  FeedPostTopic: {},
  FeedDetailScreen: { idTimeline: readId },
  LikesScreen: { idTimeline: readId },
  ShareScreen: {
    id: readId,
    type: oneOf('timeline', 'profile', 'song', 'explore'),
    title: readText,
    id_artist: readId,
    id_episode: readId,
    description: readText,
  },
  TimelineScreen: {
    allowBack: readFlag,
    defaultTab: oneOf('topics', 'circle'),
    paramsTopicId: readId,
    topicId: readId,
  },
};
