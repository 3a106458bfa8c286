import { isAccepted } from '@/core/api/envelope';
import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';
import type { ChatClient } from '@/core/services/chat/chat';
import { fetchMessage } from '@/core/services/chat/chatRooms';
import { imageBase64ToUrl } from '@/core/services/imageBase64ToUrl';
import { getCommentLastId, setChatRoomList } from '@/core/storage/localStorage';
import { messageDispatcher } from '@/core/store/message';
import { appStore } from '@/core/store/store';
import { isDataUrl, stringBase64ToContent } from '@/core/util/base64';
import type { Id } from '@/core/util/read';

import { Conversation } from './conversation';

/**
 * Returns the rooms for the chat list, sorted by their latest message. Rooms without messages are left out, except for
 * groups.
 */
export const sortRooms = (rooms: readonly ChatRoom[]): ChatRoom[] =>
  rooms
    .filter(({ last_comment_id, room_type }) => last_comment_id !== 0 || room_type === 'group')
    .sort(({ last_comment_message_created_at: one }, { last_comment_message_created_at: other }) =>
      one === other ? 0 : one < other ? 1 : -1,
    );

/**
 * Keeps the rooms for the next time that the chat list opens. The phone also stores them. After a restart, they are shown if the
 * list can't be loaded, and `checkUnreadMessages` uses them to find out which messages the list has already shown.
 */
export function saveRooms(rooms: readonly ChatRoom[]): void {
  appStore.dispatch(messageDispatcher.setMessage(rooms));
  setChatRoomList(rooms).catch(() => undefined);
}

/** Returns the rooms that the chat list has shown since the start of the app, or `undefined` if there are none. */
export function savedRooms(): readonly ChatRoom[] | undefined {
  const { message: rooms } = appStore.getState().message;
  return rooms.length ? rooms : undefined;
}

/** Returns the room as the chat list shows it after the member has read the newest message. */
export const withReadComment = (room: ChatRoom, { id = 0, message, timestamp = '' }: ChatComment): ChatRoom => ({
  ...room,
  last_comment_id: id,
  last_comment_message: message,
  last_comment_message_created_at: timestamp,
  count_notif: 0,
});

/** Maximum number of requests at the same time. More would slow down the member's other requests. */
const MAX_PARALLEL_REQUESTS = 3;

/** Updates the stored messages of chat rooms, so that a room shows its latest messages as soon as it opens. */
export class CommentCacheUpdater {
  readonly _waiting = new Map<Id, () => Promise<unknown>>();
  _running = 0;

  async add(client: ChatClient, { id, last_comment_id }: ChatRoom): Promise<void> {
    const cachedId = await getCommentLastId(id).catch(() => null);
    if (!cachedId || Number(cachedId) === last_comment_id) return;
    // If there is a `Conversation` for the room, only this object may store messages. It stays in memory after its screen was
    // closed. If other code stored the new messages, the `Conversation` would show old ones when the room is opened again.
    // `refresh` also removes messages that their author has deleted in the meantime.
    this._waiting.set(id, () => Conversation.find(id)?.refresh() ?? fetchMessage(client, id));
    this._startNext();
  }

  stop = (): void => this._waiting.clear();

  _startNext(): void {
    const [next] = this._waiting;
    if (!next || this._running >= MAX_PARALLEL_REQUESTS) return;
    const [id, reload] = next;
    this._waiting.delete(id);
    this._running += 1;
    const end = () => {
      this._running -= 1;
      this._startNext();
    };
    // Errors are ignored: the room loads its messages again when it is opened.
    reload().then(end, end);
  }
}

/**
 * Uploads the pictures of older groups, which are still stored as data URLs, and replaces these long URLs with short ones.
 * Otherwise, the data URLs would be loaded with every chat list.
 */
export async function uploadPictures(client: ChatClient, rooms: readonly ChatRoom[], idUser: Id): Promise<void> {
  for (const { id, avatar, name } of rooms) {
    if (!isDataUrl(avatar)) continue;
    const response = await imageBase64ToUrl(idUser, stringBase64ToContent(avatar));
    if (isAccepted(response)) await client.updateRoom(id, { name, avatar: response.result });
  }
}
