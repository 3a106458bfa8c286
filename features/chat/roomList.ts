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

/** The rooms to list: the latest written in first, and groups also while nobody has written. */
export const sortRooms = (rooms: readonly ChatRoom[]): ChatRoom[] =>
  rooms
    .filter(({ last_comment_id, room_type }) => last_comment_id !== 0 || room_type === 'group')
    .sort(({ last_comment_message_created_at: one }, { last_comment_message_created_at: other }) =>
      one === other ? 0 : one < other ? 1 : -1,
    );

/** Shows the rooms, and has them there at the next start. */
export async function saveRooms(rooms: readonly ChatRoom[]): Promise<void> {
  appStore.dispatch(messageDispatcher.setMessage(rooms));
  // Without the file the next start waits for the service.
  await setChatRoomList(rooms).catch(() => undefined);
}

/** The room as the list has it once the member has read its newest comment. */
export const withReadComment = (room: ChatRoom, { id = 0, message, timestamp = '' }: ChatComment): ChatRoom => ({
  ...room,
  last_comment_id: id,
  last_comment_message: message,
  last_comment_message_created_at: timestamp,
  count_notif: 0,
});

/** Puts a new room into the list that is there: the service tells only of what others write. */
export async function showNewRoom(room: ChatRoom): Promise<void> {
  const { message: rooms } = appStore.getState().message;
  if (rooms.length) await saveRooms(sortRooms([room, ...rooms.filter(({ id }) => id !== room.id)]));
}

/** More at once would hold up what the member does meanwhile. */
const AT_ONCE = 3;

/** Brings the cached comments of rooms up to date, so that they open with what was written last. */
export class CommentCacheUpdater {
  private readonly waiting = new Map<Id, () => Promise<unknown>>();
  private running = 0;

  async add(client: ChatClient, { id, last_comment_id }: ChatRoom): Promise<void> {
    // An open room keeps its own comments.
    if (Conversation.isOpen(id)) return;
    const cached = await getCommentLastId(id);
    if (!cached || Number(cached) === last_comment_id) return;
    this.waiting.set(id, () => fetchMessage(client, id));
    this.go();
  }

  stop = (): void => this.waiting.clear();

  private go(): void {
    const [next] = this.waiting;
    if (!next || this.running >= AT_ONCE) return;
    const [id, reload] = next;
    this.waiting.delete(id);
    this.running += 1;
    const end = () => {
      this.running -= 1;
      this.go();
    };
    // The room loads them when it is opened.
    reload().then(end, end);
  }
}

/** Older groups carry their picture written out in its address, which every list would load again and again. */
export async function uploadPictures(client: ChatClient, rooms: readonly ChatRoom[], idUser: Id): Promise<void> {
  for (const { id, avatar, name } of rooms) {
    if (!isDataUrl(avatar)) continue;
    const response = await imageBase64ToUrl(idUser, stringBase64ToContent(avatar));
    // Until the next try the picture is shown as it is.
    if (isAccepted(response)) await client.updateRoom(id, { name, avatar: response.result }).catch(() => undefined);
  }
}
