import { readFlag, readId, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import { oneOf } from './oneOf';

/** A photo of a post that is being written. */
interface DraftImage {
  uri: string;
  /** Without a "data:" prefix. */
  base64: string;
  fileName: string;
}

/** A post that is being written. */
export interface PostDraft {
  description: string;
  role: 'Community' | 'Circle';
  /** The newest first. */
  images: readonly DraftImage[];
  /** Its topics, in the order in which they were chosen. */
  selectedIds: readonly Id[];
}

/** Something that a member shares into their own timeline. */
interface ShareScreenParams {
  /** Of a post (`id_timeline`), a member, a journey or a listing. */
  id: Id | number;
  type: 'timeline' | 'profile' | 'song' | 'explore';
  title?: string;
  /** Given when `id` names a member. */
  id_artist?: Id | number;
  /** The one episode of the album `id`. */
  id_episode?: Id | number;
  /** The comment so far. */
  description?: string;
}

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
  ShareScreen: ShareScreenParams;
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
