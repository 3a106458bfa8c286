import type { CancelToken } from '@/core/api/clientHttp';

import { typedSearch } from './typedSearch';

interface Sent {
  text: string;
  token: CancelToken;
  answer: (found: string | undefined) => void;
  fail: () => void;
}

function search(options: { timeLimit?: number; onTimeOut?: (text: string) => void } = {}) {
  const sent: Sent[] = [];
  const answers: (string | undefined)[] = [];
  const typed = typedSearch<string, string>({
    pause: 850,
    isEnough: (text) => text.length >= 3,
    send: (text, token) =>
      new Promise((resolve, reject) => {
        const fail = () => reject(new Error('no answer'));
        token.signal.addEventListener('abort', fail);
        sent.push({ text, token, answer: resolve, fail });
      }),
    onAnswer: (answer) => answers.push(answer),
    ...options,
  });
  return { ...typed, sent, answers };
}

const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('sends one request, a pause after the last key', () => {
  const { ask, sent } = search();
  ask('jaz');
  jest.advanceTimersByTime(849);
  ask('jazz');
  jest.advanceTimersByTime(849);
  expect(sent).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(sent.map(({ text }) => text)).toEqual(['jazz']);
});

it('cancels what a newer question replaces, and drops its answer should it still come', async () => {
  const { ask, sent, answers } = search();
  ask('pop', 0);
  ask('rock', 0);
  const [pop, rock] = sent;
  expect(pop?.token.signal.aborted).toBe(true);
  rock?.answer('five rock bands');
  await settle();
  pop?.answer('two pop bands');
  await settle();
  expect(answers).toEqual(['five rock bands']);
});

it.each<[string, (typed: ReturnType<typeof search>) => void]>([
  ['too short a text', ({ ask }) => expect(ask('ja')).toBe(false)],
  ['leaving', ({ stop }) => stop()],
])('%s takes back a search that waits, and one that runs', async (_what, take) => {
  const typed = search();
  expect(typed.ask('jazz')).toBe(true);
  take(typed);
  jest.advanceTimersByTime(850);
  expect(typed.sent).toEqual([]);

  typed.ask('jazz', 0);
  take(typed);
  expect(typed.sent[0]?.token.signal.aborted).toBe(true);
  await settle();
  expect(typed.answers).toEqual([]);
});

it('says when no answer came, and when none came in time', async () => {
  const onTimeOut = jest.fn();
  const { ask, sent, answers } = search({ timeLimit: 10_000, onTimeOut });
  ask('jazz', 0);
  sent[0]?.fail();
  await settle();
  expect(answers).toEqual([undefined]);
  expect(onTimeOut).not.toHaveBeenCalled();
  ask('jazz', 0);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(answers).toEqual([undefined, undefined]);
  expect(sent[1]?.token.signal.aborted).toBe(true);
  expect(onTimeOut).toHaveBeenCalledWith('jazz');
});
