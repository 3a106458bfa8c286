import type { PostDraft, ShareParams } from '@/core/store/publication';
import { readFlag, readId, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import { oneOf } from './oneOf';

/** The timeline opens on the topic `paramsTopicId`, else `topicId`. */
interface TimelineParams {
  /** Opened from another screen: back leads there, and not to the first tab. */
  allowBack?: boolean;
  defaultTab?: 'topics' | 'circle';
  paramsTopicId?: Id | number;
  topicId?: Id | number;
}

export interface TimelineRoutes {
  FeedPostScreen: Partial<PostDraft> | undefined;
  /** `onSelect` is told each change of the chosen topics, for when the member goes back and comes again. */
  FeedPostTopic: PostDraft & { onSelect?: (ids: readonly Id[]) => void };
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
