import AsyncStorage from '@react-native-async-storage/async-storage';

import { keyValue } from '@/core/platform/keyValue';
import { appStore } from '@/core/store/store';

import { countNewMessage } from './unreadMessages';

const KEY = 'unreadMessageCount';
const always = () => true;

/** The numbers of unread messages that were set during the test. */
let counts: number[] = [];
beforeEach(() => (counts = []));
appStore.subscribe(() => counts.push(appStore.getState().message.newMessageCount));

it.each([
  [null, '1'],
  ['2', '3'],
  ['many', '1'],
])('increases the stored count %p to %p', async (stored, raised) => {
  await AsyncStorage.clear();
  if (stored) await keyValue.set(KEY, stored);
  await countNewMessage(always);
  expect(await keyValue.get(KEY)).toBe(raised);
});

it('counts all messages that arrive at the same time', async () => {
  await keyValue.set(KEY, '4');
  await Promise.all([1, 2, 3].map(() => countNewMessage(always)));
  expect(counts).toEqual([5, 6, 7]);
  expect(await keyValue.get(KEY)).toBe('7');
});

it("does not count a previous member's message, nor one that can't be stored", async () => {
  await keyValue.set(KEY, '4');
  await countNewMessage(() => false);
  jest.spyOn(keyValue, 'set').mockRejectedValueOnce(new Error('full'));
  await expect(countNewMessage(always)).rejects.toThrow('full');
  expect(counts).toEqual([]);

  await countNewMessage(always);
  expect(counts).toEqual([5]);
});
