import type { Id } from '@/core/util/read';

import type { ChatComment } from './chatRecords';

const PUSHED_LENGTH = 20;

export const getUniqueId = (prefix: Id): string => `${prefix}${Math.floor(Date.now() / 1000)}`;

/** What the service answers to a send, as the screens show it. */
export const constructNewComment = (comment: ChatComment): ChatComment => ({
  id: comment.id,
  message: comment.message,
  username: comment.username_as,
  avatar: comment.user_avatar_url,
  timestamp: comment.timestamp,
  ownComment: true,
  isSent: true,
  isRead: false,
  payload: comment.payload,
  unique_id: comment.unique_id,
  username_real: comment.username_real,
  user_id_str: comment.user_id_str,
});

/** What the others' notification says of a new comment. */
export function getTextMessage({ message, payload, room_name, room_type, username_as }: ChatComment): string {
  if (message) return message.length > PUSHED_LENGTH ? `${message.slice(0, PUSHED_LENGTH)}...` : message;
  if (payload?.type !== 'image') return '';
  return room_type === 'group' ? `${username_as} @ ${room_name} send a photo` : `${room_name} send you a photo`;
}

/** Each comment once, newest first. One without a time has just been sent. */
export function _constructListComments(comments: readonly ChatComment[]): ChatComment[] {
  const known = new Set<number | undefined>();
  const once = comments.filter(({ id }) => !known.has(id) && known.add(id));
  const time = ({ unix_nano_timestamp }: ChatComment) => unix_nano_timestamp ?? Infinity;
  return once.sort((one, other) => (time(one) === time(other) ? 0 : time(other) - time(one)));
}
