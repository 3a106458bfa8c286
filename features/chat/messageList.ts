import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';
import { isOwn, isUnconfirmed } from '@/core/services/chat/chatComments';
import type { Id } from '@/core/util/read';

/**
 * Returns the id of the newest message that was loaded, or 0. Ignores messages that were added when this phone sent them, because
 * earlier messages of other members may still be missing.
 */
export const newestLoadedId = (comments: readonly ChatComment[]): number =>
  comments.find(({ id, isSent }) => id && !isSent)?.id ?? 0;

/** Returns the id of the oldest message, or 0 if the service hasn't confirmed any message. */
export const oldestId = (comments: readonly ChatComment[]): number => comments.findLast(({ id }) => id)?.id ?? 0;

/**
 * Returns the messages in `received` that the list still shows as unsent. Also compares the senders, because another member's
 * message may have the same `unique_id`.
 */
export const findConfirmed = (
  shown: readonly ChatComment[],
  received: readonly ChatComment[],
  idUser: Id | undefined,
): ChatComment[] =>
  shown
    .filter(isUnconfirmed)
    .flatMap(({ unique_id }) => received.find((one) => one.unique_id === unique_id && isOwn(one, idUser)) ?? []);

/**
 * Returns the ids of messages in `shown` that were deleted on another phone or by another member. `latest` contains the newest
 * messages of the room. Older messages are kept, because the app can't tell whether they still exist. If the room has no messages
 * at all, all of them were deleted.
 */
export function findDeletedIds(
  shown: readonly ChatComment[],
  latest: readonly ChatComment[],
  { last_comment_id }: Pick<ChatRoom, 'last_comment_id'>,
): number[] {
  const latestIds = latest.flatMap(({ id }) => id ?? []);
  const oldest = last_comment_id ? Math.min(...latestIds) : 0;
  return shown.flatMap(({ id }) => (id && id > oldest && !latestIds.includes(id) ? id : []));
}
