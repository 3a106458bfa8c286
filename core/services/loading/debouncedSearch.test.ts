import type { CancelToken } from '@/core/api/clientHttp';

import { createDebouncedSearch } from './debouncedSearch';

interface Sent {
  text: string;
  token: CancelToken;
  answer: (found: string | undefined) => void;
  fail: () => void;
}

function search(options: { timeoutMs?: number; onTimeout?: (text: string) => void } = {}) {
  const sent: Sent[] = [];
  const answers: (string | undefined)[] = [];
  const typed = createDebouncedSearch<string, string>({
    delayMs: 850,
    canSearch: (text) => text.length >= 3,
    send: (text, token) =>
      new Promise((resolve, reject) => {
        const fail = () => reject(new Error('no answer'));
        token.signal.addEventListener('abort', fail);
        sent.push({ text, token, answer: resolve, fail });
      }),
    onResponse: (answer) => answers.push(answer),
    ...options,
  });
  return { ...typed, sent, answers };
}

const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('sends a single request after a pause in typing', () => {
  const { run, sent } = search();
  run('jaz');
  jest.advanceTimersByTime(849);
  run('jazz');
  jest.advanceTimersByTime(849);
  expect(sent).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(sent.map(({ text }) => text)).toEqual(['jazz']);
});

it('cancels the previous search, and ignores its response if it still arrives', async () => {
  const { run, sent, answers } = search();
  run('pop', 0);
  run('rock', 0);
  const [pop, rock] = sent;
  expect(pop?.token.signal.aborted).toBe(true);
  rock?.answer('five rock bands');
  await settle();
  pop?.answer('two pop bands');
  await settle();
  expect(answers).toEqual(['five rock bands']);
});

it.each<[string, (typed: ReturnType<typeof search>) => void]>([
  ['a text that is too short', ({ run }) => expect(run('ja')).toBe(false)],
  ['closing the screen', ({ stop }) => stop()],
])('%s cancels a waiting search and a running one', async (_what, take) => {
  const typed = search();
  expect(typed.run('jazz')).toBe(true);
  take(typed);
  jest.advanceTimersByTime(850);
  expect(typed.sent).toEqual([]);

  typed.run('jazz', 0);
  take(typed);
  expect(typed.sent[0]?.token.signal.aborted).toBe(true);
  await settle();
  expect(typed.answers).toEqual([]);
});

it('reports a missing response, and a timeout', async () => {
  const onTimeout = jest.fn();
  const { run, sent, answers } = search({ timeoutMs: 10_000, onTimeout });
  run('jazz', 0);
  sent[0]?.fail();
  await settle();
  expect(answers).toEqual([undefined]);
  expect(onTimeout).not.toHaveBeenCalled();
  run('jazz', 0);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(answers).toEqual([undefined, undefined]);
  expect(sent[1]?.token.signal.aborted).toBe(true);
  expect(onTimeout).toHaveBeenCalledWith('jazz');
});
