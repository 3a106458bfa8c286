import type { CancelToken } from '@/core/api/clientHttp';

import { createDebouncedSearch } from './debouncedSearch';
import type { SearchStatus } from './debouncedSearch';

interface Sent {
  text: string;
  token: CancelToken;
  respond: (found: string | undefined) => void;
  fail: () => void;
}

function search(options: { onResponse?: (response: string | undefined) => void } = {}) {
  const sent: Sent[] = [];
  const responses: (string | undefined)[] = [];
  let status: SearchStatus<string> = {};
  const typed = createDebouncedSearch<string, string>({
    delayMs: 850,
    send: (text, token) =>
      new Promise((resolve, reject) => {
        const fail = () => reject(new Error('no response'));
        token.signal.addEventListener('abort', fail);
        sent.push({ text, token, respond: resolve, fail });
      }),
    onResponse: (response) => responses.push(response),
    onChange: (next) => (status = next),
    ...options,
  });
  return { ...typed, sent, responses, status: () => status };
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
  const { run, sent, responses } = search();
  run('pop', 0);
  await settle();
  run('rock', 0);
  await settle();
  const [pop, rock] = sent;
  expect(pop?.token.signal.aborted).toBe(true);
  rock?.respond('five rock bands');
  await settle();
  pop?.respond('two pop bands');
  await settle();
  expect(responses).toEqual(['five rock bands']);
});

it('closing the screen cancels a waiting search and a running one', async () => {
  const { run, stop, sent, responses } = search();
  run('jazz');
  stop();
  jest.advanceTimersByTime(850);
  expect(sent).toEqual([]);

  run('jazz', 0);
  await settle();
  stop();
  expect(sent[0]?.token.signal.aborted).toBe(true);
  await settle();
  expect(responses).toEqual([]);
});

it('reports whether a search is pending or has failed', async () => {
  const { run, stop, sent, responses, status } = search();
  run('jazz', 0);
  expect(status()).toEqual({ pending: 'jazz' });
  await settle();
  sent[0]?.fail();
  await settle();
  expect(responses).toEqual([undefined]);
  expect(status()).toEqual({ failed: 'jazz' });

  run('jazz', 0);
  expect(status()).toEqual({ pending: 'jazz' });
  await settle();
  sent[1]?.respond('two jazz bands');
  await settle();
  expect(status()).toEqual({});

  run('rock', 0);
  await settle();
  sent[2]?.fail();
  await settle();
  stop();
  expect(status()).toEqual({});
});

it('stays pending if `onResponse` starts another search', async () => {
  const { run, sent, status } = search({ onResponse: () => run('suggestions') });
  run('zzzz', 0);
  await settle();
  sent[0]?.respond('nothing');
  await settle();
  expect(status()).toEqual({ pending: 'suggestions' });
});
