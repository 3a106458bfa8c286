import { isAccepted } from '@/core/api/envelope';
import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';
import type { SignedInMember } from '@/core/api/records/userRecord';
import type { ChatClient } from '@/core/services/chat/chat';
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

/** Loads the new messages of rooms that were opened before, so that these rooms show them as soon as they open again. */
export async function loadNewMessages(user: SignedInMember, rooms: readonly ChatRoom[]): Promise<void> {
  for (const room of rooms) {
    const storedId = await getCommentLastId(room.id);
    if (storedId && Number(storedId) !== room.last_comment_id) await (await Conversation.open(user, room)).refresh();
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
