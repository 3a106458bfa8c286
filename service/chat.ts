import { randomBytes } from 'node:crypto';

import { isDataUrl } from '@/core/util/base64';
import { readFlag, readId, readJson, readList, readNumber, readText } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

import { chatKeyOf } from './chatKey';
import type { ServiceRequest } from './http/request';
import { CHAT_ROOMS } from './seed/chatRooms';
import type { SeededRoom } from './seed/chatRooms';
import { dateTimeText } from './seed/dates';
import { authorFields, findMember } from './serializers/person';
import { BASE } from './state';
import type { State } from './state';

interface Message {
  id: number;
  room: Room;
  sender: Id;
  text: string;
  unique_id: string;
  type: string;
  payload: unknown;
  extras: unknown;
  at: Date;
}

interface Room {
  id: number;
  unique_id: string;
  isGroup: boolean;
  name: string;
  avatar_url: string;
  options: string;
  members: Set<Id>;
  messages: Message[];
  /** For each member, the id of the last message that this member has read. */
  read: Map<Id, number>;
  /** For each member, the id of the last message that has reached this member's phone. */
  received: Map<Id, number>;
  /** For each member who has cleared the room, the id of the last message that this member no longer sees. */
  cleared: Map<Id, number>;
}

/** A response of the chat service. Its client library treats every HTTP status except 200 as an error. */
interface ChatResponse {
  status: number;
  body: unknown;
}

class Failure extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

const HOUR = 3600000;
const DEFAULT_AVATAR = `${BASE}/assets/img/default-chatgroup-avatar.png`;

const lastWritten = ({ messages }: Room): number => messages.at(-1)?.at.getTime() ?? 0;

/** Simulates the hosted chat service: the part of its HTTP API that the app uses through the client library. */
export class Chat {
  _state: State;
  _rooms: Room[] = [];
  _tokens = new Map<string, Id>();
  _lastId = 0;

  constructor(state: State) {
    this._state = state;
    this.reset(state);
  }

  reset(state: State): void {
    this._state = state;
    this._rooms = [];
    this._tokens = new Map();
    this._lastId = 500000;
    CHAT_ROOMS.forEach((seeded) => this._seedRoom(seeded));
    // The ids of new messages must be higher than all ids from before this reset. Open chats only request messages with a
    // higher id than their last message, so they would miss new messages with lower ids.
    this._lastId = Date.now();
  }

  _seedRoom({
    members,
    admins = members.slice(0, 1),
    name,
    picture,
    messages,
    lastMessageHoursAgo = 0,
    hoursBetweenMessages = 1,
    unread = {},
  }: SeededRoom): void {
    const room = this._createRoom(members, name);
    if (picture) {
      room.avatar_url = picture;
      room.options = JSON.stringify({ avatarURL: picture, base64: isDataUrl(picture) });
    }
    const createdAt = new Date(Date.now() - (lastMessageHoursAgo + messages.length * hoursBetweenMessages) * HOUR);
    if (name) this._registerGroup(room, members, admins, createdAt);
    const messageIds = messages.map(([sender, content], index) => {
      const hoursAgo = lastMessageHoursAgo + (messages.length - 1 - index) * hoursBetweenMessages;
      const form =
        typeof content === 'string'
          ? { comment: content }
          : { type: 'custom', payload: { type: 'image', content: { url: content.photo } } };
      return this._addMessage(room, sender, form, new Date(Date.now() - hoursAgo * HOUR)).id;
    });
    for (const id of members) room.read.set(id, messageIds[messageIds.length - 1 - (unread[id] ?? 0)] ?? 0);
  }

  call(request: ServiceRequest): ChatResponse {
    const path = request.path.replace('/api/v2/sdk/', '');
    const call = Object.hasOwn(this._calls, path) ? this._calls[path] : undefined;
    try {
      if (!call) throw new Failure(404, `Unknown chat request: ${path}`);
      const me = path === 'login_or_register' ? '' : this._tokens.get(readText(request.headers['qiscus-sdk-token']));
      if (me === undefined) throw new Failure(403, 'Unauthorized');
      return { status: 200, body: { status: 200, results: call({ ...request.query, ...request.body }, me) } };
    } catch (failure) {
      if (!(failure instanceof Failure)) throw failure;
      return { status: failure.status, body: { status: failure.status, error: { message: failure.message } } };
    }
  }

  readonly _calls: Record<string, (form: Fields, me: Id) => unknown> = {
    login_or_register: (form) => {
      const id = readId(form.email);
      if (!findMember(this._state, id) || readText(form.password) !== chatKeyOf(id))
        throw new Failure(401, 'Wrong user id or key');
      const token = randomBytes(16).toString('hex');
      this._tokens.set(token, id);
      return { user: { ...this._participant(id), token } };
    },
    user_rooms: (form, me) => {
      const rooms = this._roomsOf(me)
        .filter((room) => room.isGroup || readFlag(form.show_empty) || this._visibleMessages(room, me).length > 0)
        .sort((one, other) => lastWritten(other) - lastWritten(one));
      const limit = readNumber(form.limit, 20);
      const start = (readNumber(form.page, 1) - 1) * limit;
      return {
        meta: { current_page: readNumber(form.page, 1), total_room: rooms.length },
        rooms_info: rooms.slice(start, start + limit).map((room) => this._serializeRoom(room, me)),
      };
    },
    get_room_by_id: (form, me) => this._roomWithMessages(this._roomOf(form.id, me), me),
    get_or_create_room_with_target: (form, me) => {
      const target = Array.isArray(form.emails) ? readId(form.emails[0]) : readId(form.emails);
      if (!findMember(this._state, target) || target === me) throw new Failure(400, 'No such user');
      const known = this._roomsOf(me).find((room) => !room.isGroup && room.members.has(target));
      return this._roomWithMessages(known ?? this._createRoom([me, target]), me);
    },
    create_room: (form, me) => {
      const ids = readList(form.participants, readId).filter((id) => findMember(this._state, id));
      const room = this._createRoom([me, ...ids], readText(form.name) || 'Group');
      room.avatar_url = readText(form.avatar_url) || DEFAULT_AVATAR;
      room.options = readText(form.options, '{}');
      return this._roomWithMessages(room, me);
    },
    update_room: (form, me) => {
      const room = this._roomOf(form.id, me);
      room.name = readText(form.room_name) || room.name;
      room.avatar_url = readText(form.avatar_url) || room.avatar_url;
      room.options = readText(form.options) || room.options;
      return { room: this._serializeRoom(room, me) };
    },
    add_room_participants: (form, me) => {
      const room = this._roomOf(form.room_id, me);
      const added = readList(form.emails, readId).filter((id) => findMember(this._state, id));
      added.forEach((id) => room.members.add(id));
      return { participants_added: added.map((id) => this._participant(id)) };
    },
    remove_room_participants: (form, me) => {
      const room = this._roomOf(form.room_id, me);
      const removed = readList(form.emails, readId);
      removed.forEach((id) => room.members.delete(id));
      return { participants_removed: removed };
    },
    load_comments: (form, me) => {
      const room = this._roomOf(form.topic_id, me);
      const from = readNumber(form.last_comment_id);
      const isAfter = readFlag(form.after);
      const limit = readNumber(form.limit, 20);
      const found = this._visibleMessages(room, me).filter(({ id }) => !from || (isAfter ? id > from : id < from));
      const page = from && isAfter ? found.slice(0, limit) : found.slice(-limit);
      return { comments: page.reverse().map((message) => this._serializeMessage(message)) };
    },
    post_comment: (form, me) => {
      const message = this._addMessage(this._roomOf(form.topic_id, me), me, form);
      message.room.read.set(me, message.id);
      return { comment: this._serializeMessage(message) };
    },
    update_comment_status: (form, me) => {
      const room = this._roomOf(form.room_id, me);
      this._mark(room, me, 'read', readNumber(form.last_comment_read_id));
      this._mark(room, me, 'received', readNumber(form.last_comment_received_id));
      return { last_comment_read_id: room.read.get(me) ?? 0, last_comment_received_id: room.received.get(me) ?? 0 };
    },
    delete_messages: (form, me) => {
      const ids = readList(form.unique_ids, readText);
      for (const room of this._roomsOf(me)) {
        room.messages = room.messages.filter(({ sender, unique_id }) => sender !== me || !ids.includes(unique_id));
      }
      return { comments: [] };
    },
    clear_room_messages: (form, me) => {
      const names = readList(form.room_channel_ids, readText);
      const rooms = this._roomsOf(me).filter((room) => names.includes(room.unique_id));
      for (const room of rooms) room.cleared.set(me, room.messages.at(-1)?.id ?? 0);
      return { rooms: rooms.map((room) => this._serializeRoom(room, me)) };
    },
  };

  _nextId(): number {
    this._lastId += 1;
    return this._lastId;
  }

  _roomsOf = (id: Id): Room[] => this._rooms.filter((room) => room.members.has(id));

  _roomOf(id: unknown, me: Id): Room {
    const room = this._roomsOf(me).find((one) => String(one.id) === readId(id));
    if (!room) throw new Failure(404, 'Room is not found');
    return room;
  }

  _createRoom(members: readonly Id[], name = ''): Room {
    const room: Room = {
      id: this._nextId(),
      unique_id: randomBytes(12).toString('hex'),
      isGroup: name !== '',
      name,
      avatar_url: name ? DEFAULT_AVATAR : '',
      options: '{}',
      members: new Set(members),
      messages: [],
      read: new Map(),
      received: new Map(),
      cleared: new Map(),
    };
    this._rooms.push(room);
    return room;
  }

  /**
   * Adds a group from the seed data to the groups of the web API, too. If a member creates a group, this isn't needed,
   * because the app sends one request to the chat service and another one to the web API.
   */
  _registerGroup({ id, name, avatar_url }: Room, members: readonly Id[], admins: readonly Id[], createdAt: Date): void {
    const [created_by = ''] = members;
    const users = new Map(members.map((member) => [member, admins.includes(member) ? 'admin' : 'member']));
    this._state.groups.push({
      id_group: String(id),
      name,
      picture: avatar_url,
      created_by,
      created_at: dateTimeText(createdAt),
      users,
    });
  }

  _addMessage(room: Room, sender: Id, form: Fields, at = new Date()): Message {
    const id = this._nextId();
    const message: Message = {
      id,
      room,
      sender,
      text: readText(form.comment),
      unique_id: readText(form.unique_temp_id) || `service-${id}`,
      type: readText(form.type) || 'text',
      payload: readJson(form.payload) ?? {},
      extras: readJson(form.extras) ?? {},
      at,
    };
    room.messages.push(message);
    return message;
  }

  _visibleMessages = (room: Room, me: Id): Message[] => room.messages.filter(({ id }) => id > (room.cleared.get(me) ?? 0));

  _countUnread = (room: Room, me: Id): number =>
    this._visibleMessages(room, me).filter(({ id, sender }) => sender !== me && id > (room.read.get(me) ?? 0)).length;

  _mark(room: Room, me: Id, kind: 'read' | 'received', id: number): void {
    room[kind].set(me, Math.max(id, room[kind].get(me) ?? 0));
  }

  _participant(id: Id) {
    const { full_name, profile_picture } = authorFields(findMember(this._state, id));
    return { id: Number(id), id_str: id, email: id, username: full_name, avatar_url: profile_picture, extras: {} };
  }

  _roomWithMessages(room: Room, me: Id) {
    return {
      room: this._serializeRoom(room, me),
      comments: this._visibleMessages(room, me)
        .slice(-20)
        .reverse()
        .map((message) => this._serializeMessage(message)),
    };
  }

  _serializeRoom(room: Room, me: Id) {
    const other = this._participant([...room.members].find((id) => id !== me) ?? me);
    const last = this._visibleMessages(room, me).at(-1);
    const kind = room.isGroup ? 'group' : 'single';
    return {
      id: room.id,
      id_str: String(room.id),
      unique_id: room.unique_id,
      room_name: room.isGroup ? room.name : other.username,
      avatar_url: room.isGroup ? room.avatar_url : other.avatar_url,
      chat_type: kind,
      room_type: kind,
      is_public_channel: false,
      options: room.options,
      participants: [...room.members].map((id) => ({
        ...this._participant(id),
        last_comment_read_id: room.read.get(id) ?? 0,
        last_comment_received_id: room.received.get(id) ?? 0,
      })),
      room_total_participants: room.members.size,
      last_topic_id: room.id,
      last_comment: last ? this._serializeMessage(last) : { id: 0, message: '', timestamp: '' },
      last_comment_id: last?.id ?? 0,
      last_comment_message: last?.text ?? '',
      last_comment_message_created_at: last?.at.toISOString() ?? '',
      unread_count: this._countUnread(room, me),
    };
  }

  _serializeMessage(message: Message) {
    const { room, sender } = message;
    const { username, avatar_url } = this._participant(sender);
    const others = [...room.members].filter((id) => id !== sender);
    const reached = (kind: 'read' | 'received') =>
      others.length > 0 && others.every((id) => (room[kind].get(id) ?? 0) >= message.id);
    const before = room.messages[room.messages.indexOf(message) - 1];
    return {
      id: message.id,
      id_str: String(message.id),
      comment_before_id: before?.id ?? 0,
      message: message.text,
      type: message.type,
      payload: message.payload,
      extras: message.extras,
      unique_temp_id: message.unique_id,
      unique_id: message.unique_id,
      username,
      username_as: username,
      username_real: sender,
      email: sender,
      user_id: Number(sender),
      user_id_str: sender,
      user_avatar_url: avatar_url,
      user_avatar: avatar_url,
      room_id: room.id,
      topic_id: room.id,
      room_name: room.isGroup ? room.name : [...room.members].join(' '),
      room_avatar: room.avatar_url,
      room_type: room.isGroup ? 'group' : 'single',
      chat_type: room.isGroup ? 'group' : 'single',
      is_public_channel: false,
      is_deleted: false,
      timestamp: message.at.toISOString(),
      unix_timestamp: Math.floor(message.at.getTime() / 1000),
      unix_nano_timestamp: message.at.getTime() * 1000000,
      status: reached('read') ? 'read' : reached('received') ? 'delivered' : 'sent',
    };
  }
}
