import type { ApiResponse } from '@/core/api/endpoint';

import { suggestionQuery } from './suggestionQuery';
import type { Suggestions } from './suggestionQuery';

const responseOf = (data: object): ApiResponse<unknown> => ({
  data: { code: 200, result: undefined, ...data },
});

function source() {
  const waiting = new Map<unknown, { respond: (data: object) => void; fail: () => void }>();
  const queries: object[] = [];
  const run = (query: Record<string, string | number>) => {
    queries.push(query);
    return new Promise<ApiResponse<unknown>>((resolve, reject) => {
      waiting.set(query.job_title, { respond: (data) => resolve(responseOf(data)), fail: () => reject(new Error('offline')) });
    });
  };
  return { run, queries, requestFor: (text: string) => waiting.get(text) };
}

const settle = () => new Promise((resolve) => setTimeout(resolve, 0));

describe('suggestionQuery', () => {
  it('passes on only the suggestions for the latest text, even if an older response arrives later', async () => {
    const { run, queries, requestFor } = source();
    const responses: (Suggestions | undefined)[] = [];
    const query = suggestionQuery((response) => responses.push(response));
    query.run({ source: run, key: 'job_title', text: 'd' });
    await settle();
    query.run({ source: run, key: 'job_title', text: 'dr', idUser: '7' });
    await settle();
    requestFor('dr')?.respond({ result: [{ job_title: 'Drummer' }], recentlySearch: [{ value: 'Bassist' }] });
    await settle();
    requestFor('d')?.respond({ result: [{ job_title: 'DJ' }] });
    await settle();
    expect(queries).toEqual([
      { job_title: 'd', limit: 6, start: 0 },
      { job_title: 'dr', id_user: '7', limit: 6, start: 0 },
    ]);
    expect(responses).toEqual([{ text: 'dr', suggestions: [{ job_title: 'Drummer' }], recent: [{ value: 'Bassist' }] }]);
  });

  it('passes on `undefined` if there is no response, and an empty list if the response contains none', async () => {
    const { run, requestFor } = source();
    const responses: (Suggestions | undefined)[] = [];
    const query = suggestionQuery((response) => responses.push(response));
    query.run({ source: run, key: 'job_title', text: 'a' });
    await settle();
    requestFor('a')?.fail();
    await settle();
    query.run({ source: run, key: 'job_title', text: 'b' });
    await settle();
    requestFor('b')?.respond({});
    await settle();
    query.run({ source: run, key: 'job_title', text: 'c' });
    await settle();
    query.stop();
    requestFor('c')?.respond({});
    await settle();
    expect(responses).toEqual([undefined, { text: 'b', suggestions: [], recent: [] }]);
  });

  it('sends a single request for fast typing if there is a delay', async () => {
    jest.useFakeTimers();
    const { run, queries } = source();
    const query = suggestionQuery(() => undefined, 500);
    for (const text of ['s', 'so', 'sol']) query.run({ source: run, key: 'job_title', text });
    jest.advanceTimersByTime(499);
    expect(queries).toEqual([]);
    jest.advanceTimersByTime(1);
    expect(queries).toEqual([{ job_title: 'sol', limit: 6, start: 0 }]);
    jest.useRealTimers();
  });
});
