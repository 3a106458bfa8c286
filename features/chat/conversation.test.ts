import { Alert, AppState } from 'react-native';

import { NO_RESPONSE } from '@/core/api/envelope';
import { readChatComment, readChatRoom } from '@/core/api/records/chatRecords';
import type { ChatComment } from '@/core/api/records/chatRecords';
import { initQiscus } from '@/core/services/chat/chat';
import type { ChatClient } from '@/core/services/chat/chat';
import { imageBase64ToUrl } from '@/core/services/imageBase64ToUrl';
import { getCommentLastId, getCommentList, setCommentList } from '@/core/storage/localStorage';

import { Conversation } from './conversation';
import { loadNewMessages } from './roomList';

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
  loadComments: async (_id: string, before = Infinity) => {
    if (isOffline) throw new Error('offline');
    return serverComments
      .filter(({ id = 0 }) => id < before)
      .slice(-20)
      .reverse();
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

const ME = { id_user: '812' };

/** Opens a new room. `stored` are the messages that the phone has stored for it. */
async function open(stored: ChatComment[] = []) {
  cached = stored;
  lastRoom += 1;
  const room = readChatRoom({ id: lastRoom, participants: [{ email: '813' }] });
  const conversation = await Conversation.open(ME, room);
  const texts = () => conversation.state.comments.map(({ message }) => message);
  return { conversation, texts, close: conversation.listen(() => undefined) };
}

/** Waits until all requests have finished. */
const settled = () => jest.runAllTimersAsync();

/** Simulates that the service stores a message, but that its response is lost. */
const loseResponse = () =>
  jest.spyOn(client, 'send').mockImplementationOnce(async (_id, message, unique_id) => {
    serverComments.push({ ...stored((serverComments.at(-1)?.id ?? 0) + 1, message), unique_id, email: '812' });
    throw new Error('timeout');
  });

test("loads a message from somebody else that was written just before the member's own one", async () => {
  const { conversation, texts } = await open([stored(2, 'baru'), stored(1, 'lama')]);
  serverComments.push(stored(3, 'belum terlihat'));
  conversation.send('punyaku');
  await settled();
  expect(texts()).toEqual(['punyaku', 'baru', 'lama']);
  await conversation.refresh();
  expect(texts()).toEqual(['punyaku', 'belum terlihat', 'baru', 'lama']);
});

test('sends messages in the order in which they were written, even if the room is closed', async () => {
  const { conversation, close } = await open([stored(2, 'baru')]);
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

test('shows an alert if a message fails after the member has left the chat', async () => {
  AppState.currentState = 'active';
  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  const { conversation, close } = await open([stored(2, 'baru')]);
  jest.spyOn(client, 'send').mockRejectedValueOnce(new Error('offline'));
  ['a', 'b'].forEach((text) => conversation.send(text));
  close();
  await settled();
  expect(alert).toHaveBeenCalledTimes(1);
});

test('notifies the recipients only once if a load finds a message before the response to its request arrives', async () => {
  const { conversation, texts } = await open([stored(2, 'baru')]);
  conversation.onRecipientsNotified = jest.fn();
  conversation.send('halo');
  await jest.advanceTimersByTimeAsync(1);
  await conversation.refresh();
  expect(conversation.state.comments[0]).toMatchObject({ message: 'halo', id: 3 });
  await settled();
  expect(texts()).toEqual(['halo', 'baru', 'lama']);
  expect(conversation.onRecipientsNotified).toHaveBeenCalledTimes(1);
});

test('notifies the recipients of a message if only the response to its request was lost', async () => {
  const { conversation } = await open([stored(2, 'baru')]);
  conversation.onRecipientsNotified = jest.fn();
  loseResponse();
  conversation.send('sudah sampai');
  await settled();
  expect(conversation.state.comments[0]?.id).toBeUndefined();
  await conversation.refresh();
  await settled();
  expect(conversation.state.comments[0]).toMatchObject({ message: 'sudah sampai', id: 3 });
  expect(conversation.onRecipientsNotified).toHaveBeenCalledTimes(1);
});

test('keeps the unsent messages of an earlier visit, and those that are written before the first load', async () => {
  const { conversation, texts } = await open([{ unique_id: 'x', message: 'tertunda', ownComment: true }, stored(1, 'lama')]);
  const refreshing = conversation.refresh();
  conversation.send('cepat');
  await refreshing;
  await settled();
  expect(new Set(texts())).toEqual(new Set(['tertunda', 'cepat', 'baru', 'lama']));
});

test('loads all messages between an old one that was sent from this phone and the latest ones', async () => {
  const { conversation, texts } = await open([{ ...stored(1, 'punyaku'), ownComment: true, isSent: true }]);
  serverComments = Array.from({ length: 31 }, (_, index) => stored(index + 1, `${index + 1}`));
  await conversation.refresh();
  jest.spyOn(client, 'loadComments').mockRejectedValueOnce(new Error('offline'));
  await conversation.loadOlder();
  expect(conversation.state.hasNextPageFailed).toBe(true);
  await conversation.loadOlder();
  expect(texts()).toEqual(serverComments.map(({ message }) => message).reverse());
});

test.each(['getRoom', 'loadComments'] as const)(
  'leaves no gap if older messages are loaded while more than 20 new ones are missing, and %s responds last',
  async (slowRequest) => {
    const all = Array.from({ length: 70 }, (_, index) => stored(index + 1, `${index + 1}`));
    serverComments = all;
    const { conversation, texts } = await open(all.slice(20, 40).reverse());
    const original = client[slowRequest];
    jest.spyOn(client, slowRequest).mockImplementationOnce(async (id: string, before?: number): Promise<never> => {
      const response = await original(id, before);
      await new Promise((resolve) => setTimeout(resolve, 100));
      return response as never;
    });
    await Promise.all([conversation.refresh(), conversation.loadOlder()]);
    for (let page = 0; page < 4; page += 1) await conversation.loadOlder();
    expect(texts()).toEqual(all.map(({ message }) => message).reverse());
  },
);

test('keeps the older messages when a new one arrives', async () => {
  serverComments = Array.from({ length: 31 }, (_, index) => stored(index + 1, `${index + 1}`));
  const { conversation, texts } = await open();
  await conversation.refresh();
  await conversation.loadOlder();
  serverComments.push(stored(32, '32'));
  await conversation.refresh();
  expect(texts()).toEqual(serverComments.map(({ message }) => message).reverse());
});

test('loads the existing messages if the member has written one after a failed load', async () => {
  const { conversation, texts } = await open();
  isOffline = true;
  jest.spyOn(client, 'send').mockRejectedValueOnce(new Error('offline'));
  await conversation.refresh();
  expect(conversation.state.load).toBe('failed');
  conversation.send('halo?');
  await settled();
  isOffline = false;
  await conversation.refresh();
  expect(texts()).toEqual(['halo?', 'baru', 'lama']);
});

test('keeps a message that is sent while an empty room is being loaded', async () => {
  serverComments = [];
  const { conversation, texts } = await open();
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
  const { conversation, texts } = await open([stored(2, 'baru')]);
  jest.spyOn(client, 'send').mockRejectedValueOnce(new Error('offline'));
  conversation.send('tertunda');
  await settled();
  const waiting = conversation.state.comments[0]!;
  serverComments.push({ ...stored(3, 'tebakan'), unique_id: waiting.unique_id });
  await conversation.refresh();
  expect(texts()).toEqual(['tertunda', 'tebakan', 'baru', 'lama']);
  conversation.retry(waiting);
  await settled();
  expect(serverComments.at(-1)?.message).toBe('tertunda');
  expect(texts()).toEqual(['tertunda', 'tebakan', 'baru', 'lama']);
});

test('does not send a message again if only the response to its request was lost', async () => {
  const { conversation } = await open();
  loseResponse();
  conversation.send('halo');
  await settled();
  conversation.retry(conversation.state.comments[0]!);
  await settled();
  expect(serverComments.map(({ message }) => message)).toEqual(['lama', 'baru', 'halo']);
  expect(conversation.state.comments[0]).toMatchObject({ message: 'halo', id: 3 });
});

test("doesn't send a message that is deleted while it waits for the previous one", async () => {
  const { conversation, texts } = await open([stored(2, 'baru')]);
  ['a', 'b'].forEach((text) => conversation.send(text));
  await conversation.delete(conversation.state.comments[0]!);
  await settled();
  expect(texts()).toEqual(['a', 'baru']);
  expect(serverComments.map(({ message }) => message)).toEqual(['lama', 'baru', 'a']);
});

test('sends a message that is written after the conversation was deleted in the chat list', async () => {
  const { conversation, texts } = await open([stored(2, 'lama')]);
  await Conversation.clear(conversation.state.room.id);
  conversation.send('baru');
  await settled();
  expect(serverComments.map(({ message }) => message)).toContain('baru');
  expect(texts()).toEqual(['baru']);
});

test('clears a room only after its last message was deleted', async () => {
  const { conversation, texts } = await open([stored(2, 'baru')]);
  await conversation.delete(stored(2, 'baru'));
  expect(texts()).toEqual([]);
  expect(clearRooms).not.toHaveBeenCalled();
  await conversation.refresh();
  expect(texts()).toEqual(['lama']);
  await conversation.delete(stored(1, 'lama'));
  expect(clearRooms).toHaveBeenCalledTimes(1);
});

test('sends a photo whose upload got no response if the member tries again, and not if they cancel', async () => {
  AppState.currentState = 'active';
  jest.spyOn(client, 'send').mockClear();
  const { conversation } = await open();
  jest.mocked(imageBase64ToUrl).mockImplementation(async (_id, base64) => ({ code: 200, result: `${base64}.jpg` }));
  for (const [photo, answer] of [
    ['kucing', 'Coba lagi'],
    ['batik', 'Batalkan'],
  ] as const) {
    jest.mocked(imageBase64ToUrl).mockResolvedValueOnce(NO_RESPONSE);
    jest.spyOn(Alert, 'alert').mockImplementationOnce((_title, _text, buttons) => {
      buttons?.find(({ text }) => text === answer)?.onPress?.();
    });
    conversation.sendPhoto(photo);
    await settled();
  }
  const urls = jest.mocked(client.send).mock.calls.map(([, , , payload]) => payload?.content.url);
  expect(urls).toEqual(['kucing.jpg']);
  expect(conversation.state.pendingPhotoCount).toBe(0);
});

test.each([
  ['shows a message that has arrived', () => serverComments.push(stored(3, 'terbaru')), ['terbaru', 'baru', 'lama']],
  ['no longer shows a message that its author has deleted', () => serverComments.pop(), ['lama']],
])('%s since the chat was closed, even offline', async (_title, change, expected) => {
  const { conversation, texts, close } = await open();
  await conversation.refresh();
  close();

  change();
  jest.mocked(getCommentLastId).mockResolvedValue('2');
  await loadNewMessages(ME, [{ ...conversation.state.room, last_comment_id: serverComments.at(-1)?.id ?? 0 }]);
  isOffline = true;
  await conversation.refresh();
  expect(texts()).toEqual(expected);
});
