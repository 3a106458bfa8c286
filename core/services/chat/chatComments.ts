import type { ChatComment } from '@/core/api/records/chatRecords';
import type { Id } from '@/core/util/read';
import { truncate } from '@/core/util/truncate';

const MAX_PUSH_LENGTH = 20;

let lastSecond = 0;

/**
 * Returns the id by which the chat service recognises a new message. It contains the time in seconds. A second message in
 * the same second gets the next second.
 */
export function getUniqueId(prefix: Id): string {
  lastSecond = Math.max(Math.floor(Date.now() / 1000), lastSecond + 1);
  return `${prefix}${lastSecond}`;
}

/** Returns the text of the notification that the other participants get for a new comment. */
export function getTextMessage({ message, payload, room_name, room_type, username_as }: ChatComment): string {
  if (message) return message.length > MAX_PUSH_LENGTH ? `${truncate(message, MAX_PUSH_LENGTH)}...` : message;
  if (payload?.type !== 'image') return '';
  return room_type === 'group' ? `${username_as} @ ${room_name} send a photo` : `${room_name} send you a photo`;
}

/** Returns true if the app doesn't know yet whether the service has stored the comment. */
export const isUnconfirmed = ({ id }: ChatComment): boolean => id === undefined;

export const isOwn = ({ email, ownComment }: ChatComment, idUser: Id | undefined): boolean => !!ownComment || email === idUser;

/**
 * Removes duplicates and sorts the comments, newest first. If there are two copies of a comment, the first one is kept. So
 * pass newly loaded comments before cached ones. Comments that the service hasn't confirmed count as the newest.
 *
 * An unconfirmed comment is removed if `comments` also contains the service's copy, which has the same `unique_id`. The copy
 * must be by the same member. Otherwise, other members could guess this id and make the comment disappear.
 */
export function _constructListComments(comments: readonly ChatComment[], idUser?: Id): ChatComment[] {
  const stored = new Set(comments.filter((one) => !isUnconfirmed(one) && isOwn(one, idUser)).map(({ unique_id }) => unique_id));
  const known = new Set<number | string>();
  const once = comments.filter((one) => {
    if (isUnconfirmed(one) && stored.has(one.unique_id)) return false;
    const key = one.id ?? one.unique_id;
    return !known.has(key) && known.add(key);
  });
  const time = (one: ChatComment) => (isUnconfirmed(one) ? Infinity : (one.unix_nano_timestamp ?? 0));
  return once.sort((one, other) => (time(one) === time(other) ? (other.id ?? 0) - (one.id ?? 0) : time(other) - time(one)));
}
