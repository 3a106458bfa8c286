import { chatKeys } from '@/core/api/chatKeys';
import { getProfileDetail } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import { newestFirst, readChatComment, readChatRoom } from '@/core/api/records/chatRecords';
import type { ChatComment, ChatCustomPayload, ChatRoom } from '@/core/api/records/chatRecords';
import type { UserRecord } from '@/core/api/records/userRecord';
import { signInToChat } from '@/core/platform/chatService';
import type { ChatConnection } from '@/core/platform/chatService';
import { viewerId } from '@/core/store/viewerId';
import { readFields, readList } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { onMemberSwitch } from '../switchMember';

/** Without this timeout, a screen would load forever if the chat service doesn't respond. */
const RESPONSE_TIMEOUT_MS = 30_000;

class ChatFailure extends Error {
  constructor(readonly status: unknown) {
    super(`The chat service failed: ${String(status)}`);
    this.name = 'ChatFailure';
  }
}

/**
 * Adds a timeout to a request and replaces the errors of the chat library. These errors contain the member's token, which
 * must not get into an error report.
 */
async function withSafeErrors<T>(request: Promise<T>): Promise<T> {
  let limit: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    limit = setTimeout(() => reject(new Error('no response')), RESPONSE_TIMEOUT_MS);
  });
  try {
    return await Promise.race([request, late]);
  } catch (failure) {
    const { message, status } = readFields(failure instanceof Error ? { ...failure, message: failure.message } : failure);
    throw new ChatFailure(status ?? message ?? 'unknown');
  } finally {
    clearTimeout(limit);
  }
}

/** Sends all requests to the hosted chat service, signed in as one member. */
export class ChatClient {
  constructor(
    readonly _user: UserRecord,
    public _connection: ChatConnection,
  ) {}

  /** Sends a request to the chat service. Rejects if it fails, or if the member has signed out before the response arrives. */
  async _requestOrThrow<T>(request: (connection: ChatConnection) => Promise<T>): Promise<T> {
    const response = await withSafeErrors(request(this._connection)).catch(async (failure: unknown) => {
      if (!(failure instanceof ChatFailure && [401, 403].includes(Number(failure.status)))) throw failure;
      // The member's token has expired.
      this._connection = await connect(this._user);
      return withSafeErrors(request(this._connection));
    });
    if (signedIn?.idUser !== this._user.id_user) throw new ChatFailure('signed out');
    return response;
  }

  /** Returns the room with another member. The chat service creates the room if there is none yet. */
  async openRoom(idUser: Id): Promise<ChatRoom> {
    return readChatRoom(await this._requestOrThrow(({ roomAdapter }) => roomAdapter.getOrCreateRoom(idUser)));
  }

  /** Returns the room with its latest comments, newest first. */
  async getRoom(id: Id): Promise<ChatRoom> {
    const { results } = await this._requestOrThrow(({ roomAdapter }) => roomAdapter.getRoomById(id));
    // The chat library doesn't check whether the service has responded with an error.
    if (!results?.room) throw new ChatFailure('no room');
    return readChatRoom({ ...readFields(results.room), comments: results.comments });
  }

  async createGroup(name: string, idUsers: readonly Id[], avatarURL: string): Promise<ChatRoom> {
    const options = { avatarURL, base64: false };
    const room = await this._requestOrThrow(({ roomAdapter }) => roomAdapter.createRoom(name, idUsers, { avatarURL }, options));
    return { ...readChatRoom(room), room_type: 'group' };
  }

  async loadRooms({ page = 1, limit = 50 } = {}): Promise<ChatRoom[]> {
    const query = { page, limit, show_participants: true, show_empty: false };
    return readList(await this._requestOrThrow(({ userAdapter }) => userAdapter.loadRoomList(query)), readChatRoom);
  }

  /** Returns up to 20 comments before the one with the id `before`, newest first. Without an id, returns the latest ones. */
  async loadComments(idRoom: Id, before?: number): Promise<ChatComment[]> {
    const query = before ? { last_comment_id: before, after: false, limit: 20 } : {};
    const loaded = await this._requestOrThrow(({ userAdapter }) => userAdapter.loadComments(idRoom, query));
    return newestFirst(readList(loaded, readChatComment));
  }

  /**
   * Marks all comments of the room up to this one as read. Doesn't use `updateCommentStatus` of the chat library, because
   * that function skips calls. If there are several within half a second, it only sends the first and the last one.
   */
  async markRead(idRoom: Id, idComment: number): Promise<void> {
    const mark = { room_id: idRoom, last_comment_read_id: idComment };
    await this._requestOrThrow(({ userAdapter }) => userAdapter.HTTPAdapter.post('api/v2/sdk/update_comment_status', mark));
  }

  /** Sends a text message. With `payload`, sends a photo, or a notice that a group has changed. */
  async send(idRoom: Id, text: string, uniqueId: string, payload?: ChatCustomPayload): Promise<ChatComment> {
    const type = payload ? 'custom' : 'text';
    return readChatComment(
      await this._requestOrThrow(({ userAdapter }) => userAdapter.postComment(idRoom, text, uniqueId, type, payload)),
    );
  }

  async deleteComments(roomUniqueId: string, uniqueIds: readonly string[]): Promise<void> {
    await this._requestOrThrow(({ userAdapter }) => userAdapter.deleteComment(roomUniqueId, uniqueIds));
  }

  async clearRooms(roomUniqueIds: readonly string[]): Promise<void> {
    await this._requestOrThrow(({ userAdapter }) => userAdapter.clearRoomMessages(roomUniqueIds));
  }

  async updateRoom(id: Id, { avatar, name }: { name?: string; avatar?: string }): Promise<void> {
    const options = { avatarURL: avatar, base64: false };
    const change = { id: Number(id), room_name: name, avatar_url: avatar, ...(avatar && { options }) };
    await this._requestOrThrow(({ roomAdapter }) => roomAdapter.updateRoom(change));
  }

  async addParticipants(idRoom: Id, idUsers: readonly Id[]): Promise<void> {
    await this._requestOrThrow(({ roomAdapter }) => roomAdapter.addParticipantsToGroup(idRoom, idUsers));
  }

  async removeParticipants(idRoom: Id, idUsers: readonly Id[]): Promise<void> {
    await this._requestOrThrow(({ roomAdapter }) => roomAdapter.removeParticipantsFromGroup(idRoom, idUsers));
  }
}

let signedIn: { idUser: Id; client: Promise<ChatClient> } | null = null;

onMemberSwitch(() => {
  signedIn = null;
});

/**
 * Signs the member in to the chat service. If the chat key isn't known yet, first loads the member's record, because reading the
 * record stores the key in `chatKeys`. If the service has no such keys, the member's id is the key.
 */
async function connect({ full_name = '', id_user: userId = '' }: UserRecord): Promise<ChatConnection> {
  if (!chatKeys.get(userId)) {
    const { data } = await getProfileDetail({ id_user: userId, show: 'all' });
    if (!isAccepted(data) || data.result.id_user !== userId) throw new ChatFailure('no record');
  }
  const key = chatKeys.get(userId) ?? userId;
  if (!key) throw new ChatFailure('no key');
  return withSafeErrors(signInToChat({ userId, key, name: full_name }));
}

/** Returns the member's chat client. Signs the member in to the chat service if they aren't signed in there yet. */
export function initQiscus(user: UserRecord): Promise<ChatClient> {
  const { id_user } = user;
  // A message of a previous member may still be waiting to be sent.
  if (!id_user || id_user !== viewerId()) return Promise.reject(new ChatFailure('signed out'));
  if (signedIn?.idUser === id_user) return signedIn.client;

  const own = { idUser: id_user, client: connect(user).then((connection) => new ChatClient(user, connection)) };
  signedIn = own;
  own.client.catch(() => {
    if (signedIn === own) signedIn = null;
  });
  return own.client;
}
