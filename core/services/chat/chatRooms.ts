import type { ChatComment, ChatParticipant, ChatRoom } from '@/core/api/records/chatRecords';
import type { SignedInMember, UserRecord } from '@/core/api/records/userRecord';
import { getCommentList, setCommentList } from '@/core/storage/localStorage';
import type { Id } from '@/core/util/read';

import { alertMessage } from '../alerts/alertMessage';

import { ChatUnavailable, initQiscus } from './chat';
import type { ChatClient } from './chat';
import { getUniqueId, isUnconfirmed } from './chatComments';
import type { ChatEvent } from './chatConfig';

/**
 * The parameters for opening `ChatRoomScreen`. `template` is a text that the message field already contains when the room
 * opens, such as a greeting.
 */
export interface ChatRoomHandle {
  room: ChatRoom;
  qiscus: ChatClient;
  receiver: ChatParticipant | undefined;
  template: string;
}

/** Returns all participants except the signed-in member. The `email` of a participant is the member's id. */
export const otherParticipants = ({ participants }: ChatRoom, { id_user }: UserRecord): ChatParticipant[] =>
  participants.filter(({ email }) => email !== id_user);

/** Shows a dialog that says why the chat can't be opened. */
function alertChatFailure(failure: unknown): void {
  const isUnavailable = failure instanceof ChatUnavailable;
  alertMessage('', isUnavailable ? 'Chat sedang tidak tersedia. Coba lagi nanti, ya.' : '');
}

/** Opens the chat room with another member. If this fails, shows a dialog and returns `undefined`. */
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

/**
 * Writes a notice into the group's chat, for example that a member was invited. Resolves with `undefined` if this fails,
 * because nothing depends on the notice.
 */
export async function sendGroupEvent(
  user: SignedInMember,
  idRoom: Id,
  text: string,
  type: ChatEvent,
): Promise<ChatComment | undefined> {
  try {
    const qiscus = await initQiscus(user);
    return await qiscus.send(idRoom, text, getUniqueId(user.id_user), { type, content: { message: text } });
  } catch {
    return undefined;
  }
}

/**
 * Loads the latest comments of a chat room and stores them in the cache. If the cache contains comments that the chat service
 * hasn't confirmed yet, returns the cached comments instead and doesn't change the cache.
 */
export async function fetchMessage(qiscus: ChatClient, idRoom: Id): Promise<ChatComment[]> {
  const comments = await qiscus.loadComments(idRoom);
  // Read the cache after the request, because the member may have written a comment in the meantime.
  const cached = await getCommentList(idRoom);
  // Keep unconfirmed comments in the cache, because the service may not have received them. When the member opens the room,
  // `Conversation` checks whether the service has these comments.
  if (cached.some(isUnconfirmed)) return cached;
  if (qiscus.isCurrent()) await setCommentList(idRoom, comments);
  return comments;
}

export const getRoomAvatar = (room: ChatRoom): string => room.avatar;
