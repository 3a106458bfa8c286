import type { ChatComment, ChatParticipant, ChatRoom } from '@/core/api/records/chatRecords';
import type { UserRecord } from '@/core/api/records/userRecord';
import { getCommentList, setCommentList } from '@/core/storage/localStorage';
import type { Id } from '@/core/util/read';

import { alertMessage } from '../alerts/alertMessage';
import { ChatUnavailable, initQiscus } from './chat';
import type { ChatClient } from './chat';
import { getUniqueId, isUnconfirmed } from './chatComments';
import type { ChatEvent } from './chatConfig';

/** What `ChatRoomScreen` is opened with. Whoever opens it may add a greeting as `template`. */
export interface ChatRoomHandle {
  room: ChatRoom;
  qiscus: ChatClient;
  receiver: ChatParticipant | undefined | readonly ChatParticipant[];
  template: string;
  isGroupChat?: true;
}

/** In a room of two, the one whom it is with. */
export const otherParticipants = ({ participants }: ChatRoom, { id_user }: UserRecord): ChatParticipant[] =>
  participants.filter(({ email }) => email !== id_user);

/** Says why no room opens: every way into a chat ends here. */
function alertChatFailure(failure: unknown): void {
  const isUnavailable = failure instanceof ChatUnavailable;
  alertMessage('', isUnavailable ? 'Chat sedang tidak tersedia. Coba lagi nanti, ya.' : '');
}

/** Opens the room with another member. When that fails the member is told, and there is no room. */
export async function initiateRoom(user: UserRecord, target: { id_user: Id }): Promise<ChatRoomHandle | undefined> {
  try {
    const qiscus = await initQiscus(user);
    const room = await qiscus.openRoom(target.id_user);
    return { room, qiscus, receiver: otherParticipants(room, user)[0], template: '' };
  } catch (failure) {
    alertChatFailure(failure);
    return undefined;
  }
}

export const groupRoomHandle = (user: UserRecord, qiscus: ChatClient, room: ChatRoom): ChatRoomHandle => ({
  room,
  qiscus,
  receiver: otherParticipants(room, user),
  template: '',
  isGroupChat: true,
});

export async function initiateGroupRoom(
  user: UserRecord,
  idUsers: readonly Id[],
  name: string,
  options: { avatarURL?: string; mark?: string } = {},
): Promise<ChatRoomHandle> {
  const qiscus = await initQiscus(user);
  return groupRoomHandle(user, qiscus, await qiscus.createGroup(name, idUsers, options));
}

/** Writes into a group what happened there. Nothing depends on it, so a failure gives nothing. */
export async function sendGroupEvent(
  user: UserRecord,
  idRoom: Id,
  text: string,
  type: ChatEvent,
): Promise<ChatComment | undefined> {
  try {
    const qiscus = await initQiscus(user);
    return await qiscus.sendCustom(idRoom, text, getUniqueId(user.id_user ?? ''), { type, content: { message: text } });
  } catch {
    return undefined;
  }
}

/** Loads a room's latest comments into the cache, unless some wait there that the service hasn't got yet. */
export async function fetchMessage(qiscus: ChatClient, idRoom: Id): Promise<ChatComment[]> {
  const comments = await qiscus.loadComments(idRoom);
  // Asked for last, since the member may write meanwhile.
  const cached = await getCommentList(idRoom);
  // The room itself goes on from what it has: only so can it tell whether they had arrived after all.
  if (cached.some(isUnconfirmed)) return cached;
  if (qiscus.isCurrent()) await setCommentList(idRoom, comments);
  return comments;
}

export const getRoomAvatar = (room: ChatRoom): string => room.avatar;
