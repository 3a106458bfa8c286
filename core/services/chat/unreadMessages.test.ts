import AsyncStorage from '@react-native-async-storage/async-storage';

import { keyValue } from '@/core/platform/keyValue';

import { countNewMessage } from './unreadMessages';

const KEY = 'unreadMessageCount';
const always = () => true;

it.each([
  [null, '1'],
  ['2', '3'],
  ['many', '1'],
])('increases the stored count %p to %p', async (stored, raised) => {
  await AsyncStorage.clear();
  if (stored) await keyValue.set(KEY, stored);
  await countNewMessage(always, () => undefined);
  expect(await keyValue.get(KEY)).toBe(raised);
});

it('counts all messages that arrive at the same time', async () => {
  await keyValue.set(KEY, '4');
  const counts: number[] = [];
  await Promise.all([1, 2, 3].map(() => countNewMessage(always, (count) => counts.push(count))));
  expect(counts).toEqual([5, 6, 7]);
  expect(await keyValue.get(KEY)).toBe('7');
});

it("does not count a previous member's message, nor one that can't be stored", async () => {
  await keyValue.set(KEY, '4');
  const onCount = jest.fn();
  await countNewMessage(() => false, onCount);
  jest.spyOn(keyValue, 'set').mockRejectedValueOnce(new Error('full'));
  await expect(countNewMessage(always, onCount)).rejects.toThrow('full');
  expect(onCount).not.toHaveBeenCalled();

  await countNewMessage(always, onCount);
  expect(onCount).toHaveBeenCalledWith(5);
});
