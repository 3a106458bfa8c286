import { request as send } from 'node:http';
import type { IncomingHttpHeaders } from 'node:http';

import { ApiEndpoints } from '@/core/api/apiEndpoints';
import { readFields, readId, readJsonFields, readList } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

import { findHandler } from './endpoints/handlers';
import { Service } from './service';

interface Answer {
  status: number;
  headers: IncomingHttpHeaders;
  text: string;
  body: Fields;
}

let service: Service;
let port: number;

beforeAll(async () => {
  service = new Service({ port: 0 });
  port = await service.listen();
});
beforeEach(() => service.reset());
afterAll(() => service.close());

function ask(method: string, path: string, body?: unknown, headers: Record<string, string> = {}): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const text = body === undefined ? '' : typeof body === 'string' ? body : JSON.stringify(body);
    const length = { 'Content-Type': 'application/json', 'Content-Length': String(Buffer.byteLength(text)) };
    const request = send({ port, host: '127.0.0.1', method, path, headers: { ...length, ...headers } }, (response) => {
      const chunks: Buffer[] = [];
      response.on('data', (chunk: Buffer) => chunks.push(chunk));
      response.on('end', () => {
        const answer = Buffer.concat(chunks).toString('utf8');
        resolve({ status: response.statusCode ?? 0, headers: response.headers, text: answer, body: readJsonFields(answer) });
      });
    });
    request.on('error', reject);
    request.end(text);
  });
}

const get = (path: string) => ask('GET', path);
const post = (path: string, body: unknown = {}) => ask('POST', path, body);
const control = (method: string, path: string, body?: unknown) => ask(method, `/__control/${path}`, body);
const listOf = async (path: string): Promise<Fields[]> => readList((await get(path)).body.result, readFields);

describe('routing', () => {
  test('the catalogue has 182 endpoints and each one has a handler', () => {
    const routes = Object.entries(ApiEndpoints).map(([name, { route }]) => ({ name, ...route }));
    expect(routes).toHaveLength(182);
    expect(routes.filter(({ method, path }) => !findHandler(method, path.split('?')[0] ?? '')).map(({ name }) => name)).toEqual([]);
  });

  test.each(['/v1/users?id_user=812', '/v1/users/?id_user=812', '//v1/users?id_user=812'])('%s finds the member', async (path) => {
    expect((await get(path)).body).toMatchObject({ code: 200, result: { full_name: 'Raka Pratama' } });
  });

  test('"Log" and "log" are one path', async () => {
    for (const path of ['/v1/Log/activity?type=view_menu', '/v1/log/activity/?type=view_menu']) {
      expect((await post(path, { id_user: 812, value: 'video' })).body.code).toBe(200);
    }
  });

  test('a list in a query, a form and a large body arrive whole', async () => {
    expect(await listOf('/v1/users/account_type?id_user[]=812&id_user[]=813')).toMatchObject([{ account_type: 'user' }, { account_type: 'premium' }]);
    const image = Buffer.alloc(20 * 1024 * 1024, 7).toString('base64');
    const { result } = (await post('/v1/message/upload_image', { id_user: '812', image })).body;
    expect(readFields(result).image).toMatch(/^http:\/\/127\.0\.0\.1:\d+\/uploads\//);
  });

  test('a refusal comes with HTTP status 200', async () => {
    const answer = await get('/v1/ads?status=active&category=nothing');
    expect(answer).toMatchObject({ status: 200, body: { code: 500, message: 'Ads is empty' } });
  });
});

describe('control', () => {
  test('the log holds API requests as they came, oldest first, until the reset', async () => {
    await ask('GET', '/v1/users/?id_user=812&show=all', undefined, { 'X-API-KEY': 'k' });
    await post('/v1/timeline/send_like', { related_to: 'id_timeline', id_related_to: 9001, id_user: '812' });
    expect(JSON.parse((await control('GET', 'requests')).text)).toMatchObject([
      { method: 'GET', path: '/v1/users', query: { id_user: '812', show: 'all' }, body: {}, headers: { 'x-api-key': 'k' } },
      { method: 'POST', path: '/v1/timeline/send_like', query: {}, body: { id_related_to: 9001 } },
    ]);
    await control('POST', 'reset');
    expect((await control('GET', 'requests')).text).toBe('[]');
  });

  test('set answers hold as often as they say, the newest first, and change nothing', async () => {
    const path = '/v1/users';
    await control('POST', 'answers', { path, times: 0, refuse: { code: 500, message: 'always' } });
    await control('POST', 'answers', { path, query: { id_user: 813 }, body: { any: 'thing' } });
    await control('POST', 'answers', { path, status: 503 });
    expect((await get('/v1/users?id_user=813')).status).toBe(503);
    expect((await get('/v1/users?id_user=813')).body).toEqual({ any: 'thing' });
    expect((await get('/v1/users?id_user=813')).body).toMatchObject({ code: 500, message: 'always' });
    expect((await get('/v1/users/?id_user=812')).body).toMatchObject({ code: 500, message: 'always' });

    const follow = { id_user: '814', followed_by: '12' };
    await control('POST', 'answers', { path: 'v1/connection/follow_action', refuse: { code: 500, message: 'no' } });
    expect((await post('/v1/connection/follow_action', follow)).body.code).toBe(500);
    expect((await get('/v1/connection/status_followed?id_user=814&followed_by=12')).body.result).toEqual({ status: 'not followed' });
    await post('/v1/connection/follow_action', follow);
    expect((await get('/v1/connection/status_followed?id_user=814&followed_by=12')).body.result).toEqual({ status: 'followed' });
  });

  test('a dropped request gets no answer, a delayed one the real answer late', async () => {
    await control('POST', 'answers', { path: '/v1/users', method: 'get', drop: true });
    await expect(get('/v1/users?id_user=812')).rejects.toThrow();
    await control('POST', 'answers', { path: '/v1/users', delayMs: 120 });
    const start = Date.now();
    expect((await get('/v1/users?id_user=812')).body.code).toBe(200);
    expect(Date.now() - start).toBeGreaterThanOrEqual(110);
  });

  test('members are listed with what they are for, and can be changed', async () => {
    const members = JSON.parse((await control('GET', 'members')).text) as Fields[];
    for (const about of ['free', 'premium', 'free trial', 'popup banner', 'unfinished registration step 2', 'no rooms']) {
      expect(members.filter((member) => member.about === about)).toHaveLength(1);
    }
    await control('PATCH', 'members/812', { email_status: 'waiting', id_user: '1' });
    expect((await get('/v1/users?id_user=812')).body.result).toMatchObject({ email_status: 'waiting' });
  });

  test('telemetry understands the short forms and the vendors’ own', async () => {
    await post('/telemetry/events', { name: 'ExploreScreen', user: 812 });
    await post('/telemetry/events', { api_key: 'k', events: [{ event_type: 'SearchScreen', user_id: '813' }] });
    await post('/telemetry/errors', { events: [{ exceptions: [{ errorClass: 'Error', message: 'Oops' }], breadcrumbs: [{ name: 'navigate back' }] }] });
    expect((await control('GET', 'telemetry')).body).toEqual({
      events: [{ name: 'ExploreScreen', user: '812' }, { name: 'SearchScreen', user: '813' }],
      errors: [{ message: 'Oops', breadcrumbs: ['navigate back'] }],
    });
  });
});

describe('members', () => {
  const email = 'baru@velumo.test';

  test('register, verify and finish, step by step', async () => {
    expect((await post('/v3/registration/submit', { email, password: '12345' })).body.message).toContain('character');
    expect((await post('/v3/registration/submit', { email: 'raka.pratama@velumo.test', password: '123456' })).body.message).toContain('already');
    const id_user = readId(readFields((await post('/v3/registration/submit', { email, password: '123456' })).body.result).id_user);
    await control('PATCH', `members/${id_user}`, { email_status: 'verified' });
    const step = async () => readFields((await get(`/v1/users?id_user=${id_user}`)).body.result).registration_step;
    await post('/v3/registration/setup_profile', { id_user, name: 'Band Baru', profile_type: 'group', referral_code: 'VELUMO812' });
    expect(await step()).toBe('3');
    await post('/v3/registration/select_job_group', { id_user, job_group_name: ['Band'], profile_type: 'group' });
    expect(await step()).toBe('5');
    await post('/v3/registration/select_genre', { id_user, interest_name: ['Rock'] });
    expect(await step()).toBe('finish');
    expect(readFields((await get('/v1/users?id_user=812')).body.result).total_referral).toEqual(expect.anything());
  });

  test('a forgotten password is changed with the code alone', async () => {
    const known = { email: 'raka.pratama@velumo.test' };
    await post('/v1/authentication/forgot_password', known);
    const members = JSON.parse((await control('GET', 'members')).text) as Fields[];
    const forgotten_password_code = members.find((member) => member.id_user === '812')?.recovery_code;
    const form = { ...known, password: 'rahasia', confirm_password: 'rahasia' };
    expect((await post('/v1/authentication/change_password', form)).body.code).toBe(500);
    expect((await post('/v1/authentication/change_password', { ...form, forgotten_password_code })).body.code).toBe(200);
    expect((await post('/v1/authentication/login', { ...known, password: 'velumo123' })).body.status).toBe('failed');
    expect((await post('/v1/authentication/login', { ...known, password: 'rahasia' })).body.code).toBe(200);
  });

  test('only a member’s own whole record and a sign-in carry the chat key, and no answer a password', async () => {
    expect((await get('/v1/users?id_user=812&show=all')).text).toContain('chat_key');
    expect((await get('/v1/users?id_user=812')).text).not.toContain('chat_key');
    expect((await get('/v1/users?id_user=812&show=all')).text).not.toContain('velumo123');
  });
});

describe('the timeline', () => {
  test.each([['2'], ['10']])('topic %s has more than 40 posts, each on one page only', async (topic) => {
    const ids = new Set<string>();
    let count = 0;
    for (let start = 0; ; start += 15) {
      const page = await listOf(`/v1/timeline/topic?id_topic=${topic}&id_user=812&role=community&start=${start}&limit=15`);
      page.forEach((post) => ids.add(readId(post.id_timeline)));
      count += page.length;
      if (page.length < 15) break;
    }
    expect(count).toBeGreaterThan(40);
    expect(ids.size).toBe(count);
  });

  test('a post for a circle reaches followers alone', async () => {
    await post('/v1/journey/create_journey/post', { id_user: '813', description: 'Rahasia', role: 'circle', id_topic: ['8', '10'], image: [] });
    const circle = async (id: string) => (await listOf(`/v1/timeline?id_user=${id}&role=circle&limit=15`)).map((one) => one.description);
    expect(await circle('812')).toContain('Rahasia');
    expect(await circle('813')).toContain('Rahasia');
    const follower = await get('/v1/connection/status_followed?id_user=813&followed_by=22');
    expect(follower.body.result).toEqual({ status: 'not followed' });
    expect(await circle('22')).not.toContain('Rahasia');
  });

  test('a like is seen by others and taken back by the same request', async () => {
    const like = { related_to: 'id_timeline', id_related_to: 9002, id_user: '812' };
    const likes = async () => Number(readFields((await get('/v1/timeline/detail?id_timeline=9002&id_user=813')).body.result).total_like);
    const before = await likes();
    await post('/v1/timeline/send_like', like);
    expect(await likes()).toBe(before + 1);
    await post('/v1/timeline/send_like', like);
    expect(await likes()).toBe(before);
  });

  test('others can’t change what is a member’s own', async () => {
    const foreign = { id_ads: '2201', id_user: '813' };
    expect((await post('/v2/ads/remove_ads', foreign)).body).toMatchObject({ code: 500, message: 'This listing is not yours' });
    expect((await post('/v2/ads/remove_ads', { ...foreign, id_user: '812' })).body.code).toBe(200);
  });
});
