import { Alert, AppState } from 'react-native';

import { NO_RESPONSE } from '@/core/api/envelope';
import { readChatComment, readChatRoom } from '@/core/api/records/chatRecords';
import type { ChatComment } from '@/core/api/records/chatRecords';
import { initQiscus } from '@/core/services/chat/chat';
import type { ChatClient } from '@/core/services/chat/chat';
import { imageBase64ToUrl } from '@/core/services/imageBase64ToUrl';
import { getCommentLastId, getCommentList, setCommentList } from '@/core/storage/localStorage';

import { Conversation } from './conversation';
import { CommentCacheUpdater } from './roomList';

jest.mock('@/core/services/chat/chat');
jest.mock('@/core/services/imageBase64ToUrl');
jest.mock('@/core/storage/localStorage');
jest.mock('@/core/api/sendRequest', () => ({ sendRequest: async () => ({ code: 200, result: {} }) }));

const stored = (id: number, message: string): ChatComment =>
  readChatComment({ id, message, unique_id: `u${id}`, email: '813', unix_nano_timestamp: id });

jest.useFakeTimers({ advanceTimers: true });

let serverComments: ChatComment[];
let cached: ChatComment[];
let isOffline: boolean;
let lastRoom = 0;
const clearRooms = jest.fn();

/** A fake chat client with one room. */
const client = {
  getRoom: async (id: string) => {
    if (isOffline) throw new Error('offline');
    return readChatRoom({
      id,
      last_comment_id: serverComments.at(-1)?.id,
      participants: [{ email: '812' }, { email: '813' }],
      comments: serverComments.slice(-20),
    });
  },
  loadComments: async (_id: string, { last_comment_id: from = 0, after = false } = {}) => {
    if (isOffline) throw new Error('offline');
    const found = serverComments.filter(({ id = 0 }) => !from || (after ? id > from : id < from));
    return (from && after ? found.slice(0, 20) : found.slice(-20)).reverse();
  },
  send: async (_id: string, message: string, unique_id: string) => {
    const comment = { ...stored((serverComments.at(-1)?.id ?? 0) + 1, message), unique_id, email: '812' };
    serverComments.push(comment);
    // Simulate a service that needs longer for earlier messages. If the app sent several messages at the same time, the
    // responses would arrive in the wrong order.
    await new Promise((resolve) => setTimeout(resolve, 20 / serverComments.length));
    return comment;
  },
  deleteComments: async (_room: string, [deletedId]: string[]) => {
    serverComments = serverComments.filter(({ unique_id }) => unique_id !== deletedId);
  },
  markRead: async () => undefined,
  clearRooms,
} as unknown as ChatClient;

beforeEach(() => {
  serverComments = [stored(1, 'lama'), stored(2, 'baru')];
  cached = [];
  isOffline = false;
  clearRooms.mockClear();
  jest.mocked(initQiscus).mockResolvedValue(client);
  jest.mocked(getCommentList).mockImplementation(async () => cached);
  jest.mocked(setCommentList).mockImplementation(async (_id, comments) => void (cached = [...comments]));
});

function open(comments?: ChatComment[]) {
  lastRoom += 1;
  const conversation = Conversation.getOrCreate(
    { id_user: '812' },
    readChatRoom({ id: lastRoom, participants: [{ email: '813' }] }),
    comments,
  );
  const texts = () => conversation.state.comments?.map(({ message }) => message);
  return { conversation, texts, close: conversation.listen(() => undefined) };
}

/** Waits until all requests have finished. */
const settled = () => jest.runAllTimersAsync();

test("loads a message from somebody else that was written just before the member's own one", async () => {
  const { conversation, texts } = open([stored(2, 'baru'), stored(1, 'lama')]);
  serverComments.push(stored(3, 'belum terlihat'));
  conversation.send('punyaku');
  await settled();
  expect(texts()).toEqual(['punyaku', 'baru', 'lama']);
  await conversation.refresh();
  expect(texts()).toEqual(['punyaku', 'belum terlihat', 'baru', 'lama']);
});

test('sends messages in the order in which they were written, even if the room is closed', async () => {
  const { conversation, close } = open([stored(2, 'baru')]);
  ['a', 'b', 'c'].forEach((text) => conversation.send(text));
  close();
  await settled();
  expect(serverComments.slice(2).map(({ message }) => message)).toEqual(['a', 'b', 'c']);
  expect(cached.map(({ id, message }) => [id, message])).toEqual([
    [5, 'c'],
    [4, 'b'],
    [3, 'a'],
    [2, 'baru'],
  ]);
});

test('shows a single alert if several messages fail after the member has left the chat', async () => {
  AppState.currentState = 'active';
  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  const { conversation, close } = open([stored(2, 'baru')]);
  jest.spyOn(client, 'send').mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'));
  ['a', 'b', 'c'].forEach((text) => conversation.send(text));
  close();
  await settled();
  expect(alert).toHaveBeenCalledTimes(1);
});

test('notifies the recipients only once if a load finds a message before the response to its request arrives', async () => {
  const { conversation, texts } = open([stored(2, 'baru')]);
  conversation.onRecipientsNotified = jest.fn();
  conversation.send('halo');
  await conversation.loadNewer();
  expect(conversation.state.comments[0]).toMatchObject({ message: 'halo', id: 3 });
  await settled();
  expect(texts()).toEqual(['halo', 'baru']);
  expect(conversation.onRecipientsNotified).toHaveBeenCalledTimes(1);
});

test('keeps the cached messages if the member sends a new one before they have been loaded', async () => {
  cached = [{ unique_id: 'x', message: 'tertunda', ownComment: true }, stored(1, 'lama')];
  const { conversation, texts } = open();
  const refreshing = conversation.refresh();
  conversation.send('cepat');
  await refreshing;
  await settled();
  expect(new Set(texts())).toEqual(new Set(['tertunda', 'cepat', 'baru', 'lama']));
});

test('loads all messages between an old one that was sent from this phone and the latest ones', async () => {
  const { conversation, texts } = open([{ ...stored(1, 'punyaku'), ownComment: true, isSent: true }]);
  serverComments = Array.from({ length: 31 }, (_, index) => stored(index + 1, `${index + 1}`));
  await conversation.refresh();
  await conversation.loadOlder();
  expect(texts()).toEqual(serverComments.map(({ message }) => message).reverse());
});

test('keeps showing all messages of the member when the first reply arrives', async () => {
  serverComments = [];
  const { conversation, texts } = open();
  await conversation.refresh();
  const own = Array.from({ length: 23 }, (_, index) => `${index + 1}`);
  own.forEach((text) => conversation.send(text));
  await settled();
  await conversation.loadOlder();
  serverComments.push(stored(99, 'jawaban'));
  await conversation.loadNewer();
  expect(texts()).toEqual([...own, 'jawaban'].reverse());
});

test('can still load the older messages if the member writes after a failed load', async () => {
  const { conversation, texts } = open();
  isOffline = true;
  jest.spyOn(client, 'send').mockRejectedValueOnce(new Error('offline'));
  await conversation.refresh();
  conversation.send('halo?');
  await settled();
  expect(conversation.state.firstLoad).toBe('failed');
  isOffline = false;
  await conversation.refresh();
  expect(conversation.state.firstLoad).toBe('done');
  expect(texts()).toEqual(['halo?', 'baru', 'lama']);
});

test("doesn't say that a chat is empty if the first message can't be loaded when it is opened again", async () => {
  serverComments = [];
  const { conversation, close } = open();
  await conversation.refresh();
  close();
  await settled();
  serverComments = [stored(1, 'hai')];
  const reopened = Conversation.getOrCreate({ id_user: '812' }, conversation.state.room);
  reopened.listen(() => undefined);
  expect(reopened.state.firstLoad).toBe('running');
  isOffline = true;
  await reopened.refresh();
  expect(reopened.state.firstLoad).toBe('failed');
});

test('keeps a message that is sent while an empty room is being loaded', async () => {
  serverComments = [];
  const { conversation, texts } = open();
  jest.spyOn(client, 'getRoom').mockImplementationOnce(async (id) => {
    await settled();
    return readChatRoom({ id });
  });
  const refreshing = conversation.refresh();
  conversation.send('pertama');
  await refreshing;
  expect(texts()).toEqual(['pertama']);
});

test('keeps an unsent message if somebody else writes one with the same unique_id', async () => {
  const { conversation, texts } = open([stored(2, 'baru')]);
  jest.spyOn(client, 'send').mockRejectedValueOnce(new Error('offline'));
  conversation.send('tertunda');
  await settled();
  const [waiting] = conversation.state.comments ?? [];
  serverComments.push({ ...stored(3, 'tebakan'), unique_id: waiting?.unique_id ?? '' });
  await conversation.loadNewer();
  expect(texts()).toEqual(['tertunda', 'tebakan', 'baru']);
  if (waiting) await conversation.retry(waiting);
  expect(serverComments.at(-1)?.message).toBe('tertunda');
  expect(texts()).toEqual(['tertunda', 'tebakan', 'baru']);
});

test("doesn't send a message that is deleted while it waits for the previous one", async () => {
  const { conversation, texts } = open([stored(2, 'baru')]);
  ['a', 'b'].forEach((text) => conversation.send(text));
  const [last] = conversation.state.comments ?? [];
  expect(last && (await conversation.delete(last))).toBe(true);
  await settled();
  expect(texts()).toEqual(['a', 'baru']);
  expect(serverComments.map(({ message }) => message)).toEqual(['lama', 'baru', 'a']);
});

test.each([
  ['when the member sends the next message', (chat: Conversation) => chat.send('sudah bisa'), ['sudah bisa', 'baru', 'lama']],
  ['when it is repeated', (chat: Conversation) => chat.loadMissed(), ['baru', 'lama']],
])('loads the missing messages after a failed load %s', async (_name, act, expected) => {
  const { conversation, texts } = open();
  isOffline = true;
  await conversation.refresh();
  expect(conversation.state.firstLoad).toBe('failed');
  isOffline = false;
  act(conversation);
  await settled();
  expect(texts()).toEqual(expected);
});

test('loads the room again when a message says that the group has changed', async () => {
  const { conversation } = open([stored(2, 'baru')]);
  await conversation.refresh();
  serverComments.push({ ...stored(3, 'mengundang Budi'), payload: { type: 'vl_group_event', content: {} } });
  const participants = ['812', '813', '12'].map((email) => ({ email }));
  jest.spyOn(client, 'getRoom').mockImplementationOnce(async (id) => readChatRoom({ id, participants, last_comment_id: 3 }));
  await conversation.loadNewer();
  await settled();
  expect(conversation.state.room.participants).toHaveLength(3);
});

test('clears a room only after its last message was deleted', async () => {
  const { conversation } = open([stored(2, 'baru')]);
  await conversation.delete(stored(2, 'baru'));
  expect(clearRooms).not.toHaveBeenCalled();
  isOffline = true;
  await conversation.delete(stored(1, 'lama'));
  expect(clearRooms).not.toHaveBeenCalled();

  isOffline = false;
  serverComments = [stored(7, 'satu-satunya')];
  const other = open([stored(7, 'satu-satunya')]);
  expect(await other.conversation.delete(stored(7, 'satu-satunya'))).toBe(true);
  expect(clearRooms).toHaveBeenCalledTimes(1);
});

test.each([
  ['was carried out', true],
  ["wasn't carried out", false],
])('shows the right messages if the response to a deletion is lost and the deletion %s', async (_, isDone) => {
  const { conversation, texts } = open([stored(2, 'baru'), stored(1, 'lama')]);
  jest.spyOn(client, 'deleteComments').mockImplementationOnce(async () => {
    if (isDone) serverComments = serverComments.filter(({ id }) => id !== 1);
    throw new Error('timeout');
  });
  expect(await conversation.delete(stored(1, 'lama'))).toBe(isDone);
  expect(texts()).toEqual(isDone ? ['baru'] : ['baru', 'lama']);
});

test("removes a deleted message after a lost response, although somebody else's message has the same unique_id", async () => {
  serverComments = [
    { ...stored(1, 'punyaku'), email: '812' },
    { ...stored(2, 'tebakan'), unique_id: 'u1' },
  ];
  const [own] = serverComments;
  const { conversation, texts } = open([...serverComments].reverse());
  jest.spyOn(client, 'deleteComments').mockImplementationOnce(async () => {
    serverComments = serverComments.filter((one) => one !== own);
    throw new Error('timeout');
  });
  expect(own && (await conversation.delete(own))).toBe(true);
  expect(texts()).toEqual(['tebakan']);
});

test('sends a photo whose upload got no response if the member tries again, and not if they cancel', async () => {
  AppState.currentState = 'active';
  jest.spyOn(client, 'send').mockClear();
  const { conversation } = open();
  jest.mocked(imageBase64ToUrl).mockImplementation(async (_id, base64) => ({ code: 200, result: `${base64}.jpg` }));
  for (const [photo, answer] of [
    ['kucing', 'Coba lagi'],
    ['batik', 'Batalkan'],
  ] as const) {
    jest.mocked(imageBase64ToUrl).mockResolvedValueOnce(NO_RESPONSE);
    jest.spyOn(Alert, 'alert').mockImplementationOnce((_title, _text, buttons) => {
      buttons?.find(({ text }) => text === answer)?.onPress?.();
    });
    await conversation.sendPhoto(photo);
  }
  const urls = jest.mocked(client.send).mock.calls.map(([, , , payload]) => payload?.content.url);
  expect(urls).toEqual(['kucing.jpg']);
  expect(conversation.state.pendingPhotoCount).toBe(0);
});

test.each([
  ['shows a message that has arrived', () => serverComments.push(stored(3, 'terbaru')), ['terbaru', 'baru', 'lama']],
  ['no longer shows a message that its author has deleted', () => serverComments.pop(), ['lama']],
])('%s since the chat was closed, even offline', async (_title, change, expected) => {
  const { conversation, close } = open();
  await conversation.refresh();
  close();

  change();
  jest.mocked(getCommentLastId).mockResolvedValue('2');
  const { room } = conversation.state;
  await new CommentCacheUpdater().add(client, { ...room, last_comment_id: serverComments.at(-1)?.id ?? 0 });
  await settled();

  isOffline = true;
  const reopened = Conversation.getOrCreate({ id_user: '812' }, room);
  await reopened.refresh();
  expect(reopened.state.comments?.map(({ message }) => message)).toEqual(expected);
});

test('deletes a message on the service, too, if only the response to its request was lost', async () => {
  const { conversation, texts } = open([stored(2, 'baru'), stored(1, 'lama')]);
  jest.spyOn(client, 'send').mockImplementationOnce(async (_id, message, unique_id) => {
    serverComments.push({ ...stored(3, message), unique_id, email: '812' });
    throw new Error('timeout');
  });
  conversation.send('salah kirim');
  await settled();
  expect(texts()).toEqual(['salah kirim', 'baru', 'lama']);
  const [failed] = conversation.state.comments ?? [];
  const isDeleted = failed && (await conversation.delete(failed));
  await conversation.refresh();
  expect({ isDeleted, shown: texts(), service: serverComments.map(({ message }) => message) }).toEqual({
    isDeleted: true,
    shown: ['baru', 'lama'],
    service: ['lama', 'baru'],
  });
});

test('finds out by itself that a message has arrived, if only the response to its request was lost', async () => {
  const { conversation } = open([stored(2, 'baru')]);
  jest.spyOn(client, 'send').mockImplementationOnce(async (_id, message, unique_id) => {
    serverComments.push({ ...stored(3, message), unique_id, email: '812' });
    throw new Error('timeout');
  });
  conversation.send('sudah sampai');
  await settled();
  expect(conversation.state.comments?.[0]?.id).toBeUndefined();
  conversation.loadMissed();
  await settled();
  expect(conversation.state.comments?.[0]).toMatchObject({ message: 'sudah sampai', id: 3 });
});

test('can load the older messages again if this has failed after a deletion', async () => {
  serverComments = Array.from({ length: 25 }, (_, index) => stored(index + 1, `${index + 1}`));
  const { conversation, texts } = open();
  await conversation.refresh();
  const [newest] = conversation.state.comments ?? [];
  jest.spyOn(client, 'loadComments').mockRejectedValueOnce(new Error('offline'));
  expect(newest && (await conversation.delete(newest))).toBe(true);
  await conversation.loadOlder();
  await conversation.loadOlder();
  expect(texts()).toEqual(serverComments.map(({ message }) => message).reverse());
});
