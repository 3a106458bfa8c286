import { chatKeys } from '@/core/api/chatKeys';
import { getProfileDetail } from '@/core/api/endpoints/profile';
import { newestFirst, readChatComment, readChatRoom } from '@/core/api/records/chatRecords';
import type { ChatComment, ChatCustomPayload, ChatRoom } from '@/core/api/records/chatRecords';
import type { UserRecord } from '@/core/api/records/userRecord';
import { signInToChat } from '@/core/platform/chatService';
import type { ChatConnection } from '@/core/platform/chatService';
import { readFields, readList } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { onMemberSwitch } from '../switchMember';

/** The prefix of a member's id in the chat service. It is empty today, so the ids are the same as in the web API. */
const getQiscusPrefix = (): string => '';

const chatUserId = (idUser: Id): string => `${getQiscusPrefix()}${idUser}`;

/** Without this timeout, a screen would load forever if the chat service doesn't respond. */
const RESPONSE_TIMEOUT_MS = 30_000;

/** Thrown if there is no chat key for the member, or if the member is no longer signed in. */
export class ChatUnavailable extends Error {
  constructor() {
    super('Chat is not available');
    this.name = 'ChatUnavailable';
  }
}

class ChatFailure extends Error {
  /** True if the chat service no longer accepts the key or the token. */
  readonly isSignedOut: boolean;

  constructor(status: unknown) {
    super(`The chat service failed: ${String(status)}`);
    this.name = 'ChatFailure';
    this.isSignedOut = [401, 403].includes(Number(status));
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

interface CommentQuery {
  last_comment_id?: number;
  after?: boolean;
  limit?: number;
}

/** Sends all requests to the hosted chat service, signed in as one member. */
export class ChatClient {
  _connection: ChatConnection;
  _renewal: Promise<ChatConnection> | null = null;

  constructor(
    connection: ChatConnection,
    readonly _signInAgain: () => Promise<ChatConnection>,
    /** Returns false after the member has signed out. From then on, don't store any results of this `ChatClient`. */
    readonly isCurrent: () => boolean,
  ) {
    this._connection = connection;
  }

  /**
   * Sends a request to the chat service. Rejects if the request fails. Screens use the same `ChatClient` for hours, so the
   * member's token may have expired. In this case, this function signs in again and repeats the request. Requests that fail
   * at the same time share one new sign-in.
   */
  async _requestOrThrow<T>(request: (connection: ChatConnection) => Promise<T>): Promise<T> {
    const used = this._connection;
    try {
      return await withSafeErrors(request(used));
    } catch (failure) {
      if (!(failure instanceof ChatFailure && failure.isSignedOut)) throw failure;
      if (this._connection === used) {
        this._renewal ??= this._signInAgain().finally(() => {
          this._renewal = null;
        });
        this._connection = await this._renewal;
      }
      return withSafeErrors(request(this._connection));
    }
  }

  /** Returns the room with another member. The chat service creates the room if there is none yet. */
  async openRoom(idUser: Id): Promise<ChatRoom> {
    return readChatRoom(await this._requestOrThrow(({ roomAdapter }) => roomAdapter.getOrCreateRoom(chatUserId(idUser))));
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
    const room = await this._requestOrThrow(({ roomAdapter }) =>
      roomAdapter.createRoom(name, idUsers.map(chatUserId), { avatarURL }, options),
    );
    return { ...readChatRoom(room), room_type: 'group' };
  }

  async loadRooms({ page = 1, limit = 50 } = {}): Promise<ChatRoom[]> {
    const query = { page, limit, show_participants: true, show_empty: false };
    return readList(await this._requestOrThrow(({ userAdapter }) => userAdapter.loadRoomList(query)), readChatRoom);
  }

  /** Returns the comments, newest first. Without a query, returns the latest comments. */
  async loadComments(idRoom: Id, query: CommentQuery = {}): Promise<ChatComment[]> {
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
    await this._requestOrThrow(({ roomAdapter }) => roomAdapter.addParticipantsToGroup(idRoom, idUsers.map(chatUserId)));
  }

  async removeParticipants(idRoom: Id, idUsers: readonly Id[]): Promise<void> {
    await this._requestOrThrow(({ roomAdapter }) => roomAdapter.removeParticipantsFromGroup(idRoom, idUsers.map(chatUserId)));
  }
}

let signedIn: { idUser: Id; client: Promise<ChatClient> } | null = null;

onMemberSwitch(() => {
  signedIn = null;
});

/**
 * Signs in with the chat key from the member's own record. If there is no key or if it has expired, loads the record again
 * to get a new key.
 */
async function connect(idUser: Id, name: string): Promise<ChatConnection> {
  const signInWith = (key: string) => withSafeErrors(signInToChat({ userId: chatUserId(idUser), key, name }));
  const known = chatKeys.get(idUser);
  try {
    if (known) return await signInWith(known);
  } catch (failure) {
    if (!(failure instanceof ChatFailure && failure.isSignedOut)) throw failure;
  }
  await getProfileDetail({ id_user: idUser, show: 'all' });
  const key = chatKeys.get(idUser);
  if (!key) throw new ChatUnavailable();
  return signInWith(key);
}

async function signIn(idUser: Id, name: string): Promise<ChatClient> {
  const isCurrent = () => signedIn?.idUser === idUser;
  const signInAgain = async () => {
    // Don't sign in again for a previous member, whose screens may still be sending requests.
    if (!isCurrent()) throw new ChatUnavailable();
    return connect(idUser, name);
  };
  return new ChatClient(await connect(idUser, name), signInAgain, isCurrent);
}

/** Returns the member's chat client. Signs the member in to the chat service if they aren't signed in there yet. */
export function initQiscus({ full_name = '', id_user }: UserRecord): Promise<ChatClient> {
  if (!id_user) return Promise.reject(new ChatUnavailable());
  if (signedIn?.idUser === id_user) return signedIn.client;

  const own = { idUser: id_user, client: signIn(id_user, full_name) };
  signedIn = own;
  own.client.catch(() => {
    if (signedIn === own) signedIn = null;
  });
  return own.client;
}
