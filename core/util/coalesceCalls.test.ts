import { coalesceCalls } from './coalesceCalls';

test('twenty simultaneous calls cause one run and a single further run', async () => {
  const ends: (() => void)[] = [];
  const call = coalesceCalls(() => new Promise<number>((resolve) => ends.push(() => resolve(ends.length))));
  const first = call();
  const others = Array.from({ length: 19 }, call);
  expect(ends).toHaveLength(1);
  ends[0]?.();
  expect(await first).toBe(1);
  await Promise.resolve();
  expect(ends).toHaveLength(2);
  ends[1]?.();
  expect(new Set(await Promise.all(others))).toEqual(new Set([2]));
  void call();
  expect(ends).toHaveLength(3);
});

test('a call directly after a run shares the run that is already waiting', async () => {
  const ends: (() => void)[] = [];
  const call = coalesceCalls(() => new Promise<void>((resolve) => ends.push(resolve)));
  const calls = [call().then(call), call()];
  ends[0]?.();
  await new Promise(setImmediate);
  expect(ends).toHaveLength(2);
  ends[1]?.();
  await Promise.all(calls);
  expect(ends).toHaveLength(2);
});

test('a failed run does not prevent the next one', async () => {
  const task = jest.fn().mockRejectedValueOnce(new Error('off')).mockResolvedValue('on');
  const call = coalesceCalls(task);
  const [first, second] = [call(), call()];
  await expect(first).rejects.toThrow('off');
  expect(await second).toBe('on');
});
