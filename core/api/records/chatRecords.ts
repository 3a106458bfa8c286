import { isFields, readFields, readFlag, readId, readJsonFields, readList, readNumber, readText } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

export interface ChatParticipant {
  /** The participant's user id in the chat service. It is the same as the member's id. */
  readonly email: Id;
  /** The same value as `user_id_str` in the participant's comments. */
  readonly id_str: string;
  readonly username: string;
  readonly avatar_url: string;
}

/** The content of a comment that isn't plain text: a photo, or an event in a group, such as a new participant. */
export interface ChatCustomPayload {
  readonly type: string;
  readonly content: { readonly url?: string; readonly message?: string };
}

/** A message in a chat room. The chat service calls messages "comments". */
export interface ChatComment {
  /** `undefined` until the chat service has stored the comment. */
  readonly id?: number;
  readonly unique_id: string;
  readonly message: string;
  readonly payload?: ChatCustomPayload;
  readonly username?: string;
  readonly username_as?: string;
  readonly username_real?: string;
  readonly avatar?: string;
  readonly user_avatar_url?: string;
  readonly email?: Id;
  readonly user_id_str?: string;
  readonly timestamp?: string;
  /** The comments of a chat room are sorted by this time. */
  readonly unix_nano_timestamp?: number;
  readonly room_name?: string;
  readonly room_type?: string;
  /** True for a comment that the signed-in member has just sent. The app sets this field, not the chat service. */
  readonly ownComment?: boolean;
  readonly isSent?: boolean;
  readonly isRead?: boolean;
}

export interface ChatRoom {
  /** For a group, this is also the `id_group` in the web API. */
  readonly id: Id;
  readonly unique_id: string;
  readonly name: string;
  readonly avatar: string;
  readonly avatar_url: string;
  /** JSON as text. */
  readonly options: string;
  readonly room_type: 'single' | 'group';
  readonly participants: readonly ChatParticipant[];
  /** 0 if the room has no comments yet. */
  readonly last_comment_id: number;
  readonly last_comment_message: string;
  readonly last_comment_message_created_at: string;
  /** The number of comments that the member hasn't read. */
  readonly count_notif: number;
  readonly comments?: readonly ChatComment[];
}

const firstText = (fields: Fields, ...names: string[]): string =>
  names.map((name) => readText(fields[name])).find((text) => text !== '') ?? '';

function readPayload(value: unknown): ChatCustomPayload | undefined {
  const { content, type } = readJsonFields(value);
  if (!type) return undefined;
  const { message, url } = readFields(content);
  return {
    type: readText(type),
    content: { ...(url ? { url: readText(url) } : {}), ...(message ? { message: readText(message) } : {}) },
  };
}

/**
 * Returns the time of a comment in nanoseconds. If both Unix timestamps are missing, converts the text `timestamp`. They can
 * be missing in the response to a sent comment.
 */
function readNanoTime({ timestamp, unix_nano_timestamp: nano, unix_timestamp: seconds }: Fields): number | undefined {
  return readNumber(nano) || readNumber(seconds) * 1e9 || Date.parse(readText(timestamp)) * 1e6 || undefined;
}

/** Converts a comment from the chat service or from the cache to a `ChatComment`. */
export function readChatComment(value: unknown): ChatComment {
  const fields = readFields(value);
  const payload = readPayload(fields.payload);
  const username = firstText(fields, 'username_as', 'username');
  const avatar = firstText(fields, 'user_avatar_url', 'avatar');
  const email = readId(fields.email) || readId(fields.username_real);
  return {
    ...(fields.id !== undefined && { id: readNumber(fields.id) }),
    unique_id: firstText(fields, 'unique_temp_id', 'unique_id'),
    message: readText(fields.message),
    ...(payload && { payload }),
    username,
    username_as: username,
    username_real: readText(fields.username_real) || email,
    avatar,
    user_avatar_url: avatar,
    email,
    user_id_str: firstText(fields, 'user_id_str', 'user_id'),
    timestamp: readText(fields.timestamp),
    unix_nano_timestamp: readNanoTime(fields),
    room_name: readText(fields.room_name),
    room_type: firstText(fields, 'room_type', 'chat_type'),
    ...(readFlag(fields.ownComment) && { ownComment: true }),
    ...(readFlag(fields.isSent) && { isSent: true }),
    isRead: readFlag(fields.isRead) || fields.status === 'read',
  };
}

function readParticipant(value: unknown): ChatParticipant {
  const fields = readFields(value);
  return {
    email: readId(fields.email),
    id_str: firstText(fields, 'id_str', 'id'),
    username: readText(fields.username),
    avatar_url: firstText(fields, 'avatar_url', 'avatarURL'),
  };
}

/** Converts a chat room to a `ChatRoom`. Accepts cached rooms, and all formats of the chat service and the chat library. */
export function readChatRoom(value: unknown): ChatRoom {
  const fields = readFields(value);
  const last = readFields(fields.last_comment);
  const avatar = firstText(fields, 'avatar', 'room_avatar', 'avatar_url', 'avatarURL');
  const { options } = fields;
  return {
    id: readId(fields.id),
    unique_id: readText(fields.unique_id),
    name: firstText(fields, 'name', 'room_name'),
    avatar,
    avatar_url: avatar,
    options: isFields(options) ? JSON.stringify(options) : readText(options, '{}'),
    room_type: firstText(fields, 'room_type', 'chat_type') === 'group' ? 'group' : 'single',
    participants: readList(fields.participants, readParticipant),
    last_comment_id: readNumber(fields.last_comment_id ?? fields.lastCommentId ?? last.id),
    last_comment_message: firstText(fields, 'last_comment_message', 'lastCommentMessage') || readText(last.message),
    last_comment_message_created_at: readText(fields.last_comment_message_created_at) || readText(last.timestamp),
    count_notif: readNumber(fields.count_notif ?? fields.unread_count),
    ...(Array.isArray(fields.comments) && { comments: newestFirst(readList(fields.comments, readChatComment)) }),
  };
}

export const newestFirst = (comments: readonly ChatComment[]): ChatComment[] =>
  [...comments].sort((one, other) => (other.id ?? Infinity) - (one.id ?? Infinity) || 0);
