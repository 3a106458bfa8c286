/*
 * Converts comments together with their replies: the list reader applies `readFeedComment` to the
 * entries, which reads `reply_comment` with the list reader again.
 */
import { listOf, readId, readNumber, readPresence, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

export interface FeedComment {
  id_comment: Id;
  id_user: Id;
  full_name: string;
  profile_picture: string;
  /** HTML. A mention is written as `<mention id=812>Name</mention>`. */
  comment: string;
  created_at: string;
  total_like: number;
  is_liked: boolean;
  /** Always empty for a reply. */
  reply_comment: readonly FeedComment[];
}

export const readFeedComment = recordOf<FeedComment>({
  id_comment: readId,
  id_user: readId,
  full_name: readText,
  profile_picture: readText,
  comment: readText,
  created_at: readText,
  total_like: readNumber,
  is_liked: readPresence,
  // The arrow function delays the access to `readFeedComments`, a constant that is initialized
  // further down. A direct reference would throw while the module loads.
  reply_comment: (value) => readFeedComments(value),
});

export const readFeedComments: (value: unknown) => readonly FeedComment[] = listOf(readFeedComment);
