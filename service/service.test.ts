/*
 * Exercises the service from outside: requests are sent over HTTP, and the responses are compared
 * with seeded members such as 812 and 813. Control requests prepare or inspect a case by changing
 * a member, defining a mock response, resetting the data or reading the logs, and ordinary API
 * requests then show the effect. The last group repeats a control request with the `lan` option,
 * which relaxes the check of the host name.
 */
import { ApiEndpoints } from '@/core/api/apiEndpoints';
import { readFields } from '@/core/util/read';
import type { Fields } from '@/core/util/read';

import { findHandler } from './endpoints/handlers';
import { sendRequest, control, get, listOf, post, startService } from './testService';

startService();

describe('routing', () => {
  test('every endpoint that the app uses has a handler', () => {
    const routes = Object.entries(ApiEndpoints).map(([name, { route }]) => ({ name, ...route }));
    // Routes can carry a query, so only the part before "?" is looked up. Comparing names instead
    // of a count makes a failure list the endpoints without a handler.
    expect(routes.filter(({ method, path }) => !findHandler(method, path.split('?')[0] ?? '')).map(({ name }) => name)).toEqual(
      [],
    );
  });

  // `_respond` reduces leading slashes to one before it parses the URL. Otherwise `//v1/users`
  // wouldn't match the `API` pattern, which expects a single slash before the version.
  test.each(['/v1/users?id_user=812', '/v1/users/?id_user=812', '//v1/users?id_user=812'])(
    '%s returns the member',
    async (path) => {
      expect((await get(path)).body).toMatchObject({ code: 200, result: { full_name: 'Raka Pratama' } });
    },
  );

  test('"Log" and "log" are the same path', async () => {
    for (const path of ['/v1/Log/activity?type=view_menu', '/v1/log/activity/?type=view_menu']) {
      expect((await post(path, { id_user: 812, value: 'video' })).body.code).toBe(200);
    }
  });

  test('a list in the query and a large body are received completely', async () => {
    expect(await listOf('/v1/users/account_type?id_user[]=812&id_user[]=813')).toMatchObject([
      { account_type: 'user' },
      { account_type: 'premium' },
    ]);
    // 20 MiB are 20,971,520 bytes, which base64 turns into 27,962,028 characters. The limit behind
    // `BodyTooLarge` therefore has to be above 28 million bytes, or this upload gets status 413.
    const image = Buffer.alloc(20 * 1024 * 1024, 7).toString('base64');
    const { result } = (await post('/v1/message/upload_image', { id_user: '812', image })).body;
    expect(readFields(result).image).toMatch(/^http:\/\/127\.0\.0\.1:\d+\/uploads\//);
  });

  // `_handle` turns an `ApiError` into a body with code 500, and `callApi` returns that as
  // ordinary text. So the failure is visible only in the body, not in the HTTP status.
  test('a refused request gets a response with HTTP status 200', async () => {
    const response = await get('/v1/ads?status=active&category=nothing');
    expect(response).toMatchObject({ status: 200, body: { code: 500, message: 'Ads is empty' } });
  });
});

describe('special characters', () => {
  test('names and titles keep their special characters in notifications', async () => {
    await control('PATCH', 'members/813', { full_name: 'Ana & <Budi>' });
    // The notification is read from the inbox of a follower of 813, so the test first needs the id
    // of one.
    const { followed_by: follower } = readFields((await listOf('/v1/connection/followers?id_user=813&limit=1'))[0]);
    await post('/v1/schedule/create_schedule', {
      id_user: '813',
      event_name: 'R&B <3',
      event_date: '2030-01-01',
      broadcast_notif: 1,
    });
    // `content` is HTML, so names and titles must be escaped inside the `<b>` markup.
    // `content_mobile` is plain text and must keep the same characters unescaped.
    expect((await listOf(`/v1/notification?id_user=${follower}`))[0]).toMatchObject({
      content: '<b>Ana &amp; &lt;Budi&gt;</b> akan tampil di R&amp;B &lt;3',
      content_mobile: 'Ana & <Budi> akan tampil di R&B <3',
    });
  });

  // The "%" is sent as "%25", and decoding it once gives "100%" back. Decoding it a second time
  // would throw, because a lone "%" is not a valid escape sequence.
  test('a linked page is found even if its address contains "%"', async () => {
    const page = await get(`/outside?url=${encodeURIComponent('https://majalahnada.example.com/100%')}`);
    expect(page).toMatchObject({ status: 200, text: expect.stringContaining('100%') });
  });
});

describe('control requests', () => {
  test('the log contains all API requests since the last reset, the oldest first', async () => {
    await sendRequest('GET', '/v1/users/?id_user=812&show=all', undefined, { 'X-API-KEY': 'k' });
    await post('/v1/timeline/send_like', { related_to: 'id_timeline', id_related_to: 9001, id_user: '812' });
    // `toMatchObject` also compares the length of arrays, so an additional entry would fail here.
    // Control requests don't appear, because `_respond` handles them before it adds to the log.
    // Header names are in lower case, as Node delivers them.
    expect(JSON.parse((await control('GET', 'requests')).text)).toMatchObject([
      { method: 'GET', path: '/v1/users', query: { id_user: '812', show: 'all' }, body: {}, headers: { 'x-api-key': 'k' } },
      { method: 'POST', path: '/v1/timeline/send_like', query: {}, body: { id_related_to: 9001 } },
    ]);
    await control('POST', 'reset');
    expect((await control('GET', 'requests')).text).toBe('[]');
  });

  // A reset builds a new state from the seed. This only helps if the seed creates new records each
  // time; an object shared between two states would keep the changed band name.
  test('a reset also undoes changes of seeded records', async () => {
    const audition = { id_user: '812', id_ads: '2402' };
    const bandName = async () => {
      const { user_submission: sent } = readFields((await get(`/v1/ads/detail?${new URLSearchParams(audition)}`)).body.result);
      return readFields(sent).band_name;
    };
    await post('/v1/ads/apply_job_collaboration', { ...audition, band_name: 'Lampu Kota', phone: '0812', id_journey: ['5001'] });
    expect(await bandName()).toBe('Lampu Kota');
    await control('POST', 'reset');
    expect(await bandName()).toBe('Raka & Lampu Kota');
  });

  test('web pages of other sites can’t send control requests', async () => {
    const call = (headers: Record<string, string>) => sendRequest('POST', '/__control/reset', {}, headers);
    // Browsers send a cross-site POST with `text/plain` without asking the server first, so this
    // content type has to be refused even without an `Origin` header.
    expect((await call({ 'Content-Type': 'text/plain' })).status).toBe(415);
    expect((await call({ Origin: 'https://evil.example.com' })).status).toBe(403);
    expect((await call({ Origin: 'http://127.0.0.1:4000', Host: '127.0.0.1:4000' })).status).toBe(200);
  });

  // `LOCAL_HOST` is anchored at both ends: after the four numbers, only a port may follow. That is
  // why `127.0.0.1.example.com` is refused although it starts like a local address.
  test.each([
    ['localhost:4000', 200],
    ['[::1]:4000', 200],
    ['evil.example.com:4000', 403],
    ['127.0.0.1.example.com', 403],
  ])('control requests are only accepted for a local host name: %s', async (Host, status) => {
    expect((await sendRequest('GET', '/__control/members', undefined, { Host })).status).toBe(status);
    // The origin matches the host in every row, so a refusal here comes from the host name and not
    // from a foreign origin.
    expect((await sendRequest('POST', '/__control/reset', {}, { Host, Origin: `http://${Host}` })).status).toBe(status);
  });

  test('mock responses are used as often as defined, the newest first, and change no data', async () => {
    const path = '/v1/users';
    // `times: 0` means without limit. Defined first, this response is used last: request one takes
    // the 503, request two the body for 813, and all later ones get this refusal.
    await control('POST', 'answers', { path, times: 0, refuse: { code: 500, message: 'always' } });
    await control('POST', 'answers', { path, query: { id_user: 813 }, body: { any: 'thing' } });
    await control('POST', 'answers', { path, status: 503 });
    expect((await get('/v1/users?id_user=813')).status).toBe(503);
    expect((await get('/v1/users?id_user=813')).body).toEqual({ any: 'thing' });
    expect((await get('/v1/users?id_user=813')).body).toMatchObject({ code: 500, message: 'always' });
    expect((await get('/v1/users/?id_user=812')).body).toMatchObject({ code: 500, message: 'always' });

    const follow = { id_user: '814', followed_by: '12' };
    await control('POST', 'answers', { path: 'v1/connection/follow_action', refuse: { code: 500, message: 'no' } });
    // The refusal is sent instead of calling the handler, so the follow must not be stored. The
    // mock is then used up, and the same request below reaches the handler.
    expect((await post('/v1/connection/follow_action', follow)).body.code).toBe(500);
    expect((await get('/v1/connection/status_followed?id_user=814&followed_by=12')).body.result).toEqual({
      status: 'not followed',
    });
    await post('/v1/connection/follow_action', follow);
    expect((await get('/v1/connection/status_followed?id_user=814&followed_by=12')).body.result).toEqual({ status: 'followed' });
  });

  test('a dropped request gets no response, and a delayed one gets the real response later', async () => {
    await control('POST', 'answers', { path: '/v1/users', method: 'get', drop: true });
    await expect(get('/v1/users?id_user=812')).rejects.toThrow();
    // With only a delay, the real handler still answers. It runs before the wait, so the response
    // contains the data from the time of the request.
    await control('POST', 'answers', { path: '/v1/users', delayMs: 120 });
    const start = Date.now();
    expect((await get('/v1/users?id_user=812')).body.code).toBe(200);
    // The limit is 10 ms below the delay, because a timer and `Date.now()` don't measure time in
    // exactly the same way.
    expect(Date.now() - start).toBeGreaterThanOrEqual(110);
  });

  test('members are listed with their purpose, and can be changed', async () => {
    const members = JSON.parse((await control('GET', 'members')).text) as Fields[];
    for (const about of ['free', 'premium', 'free trial', 'popup banner', 'unfinished registration step 2', 'no rooms']) {
      expect(members.filter((member) => member.about === about)).toHaveLength(1);
    }
    // The id in the change must be ignored. If it were applied, the next request would no longer
    // find member 812.
    await control('PATCH', 'members/812', { email_status: 'waiting', id_user: '1' });
    expect((await get('/v1/users?id_user=812')).body.result).toMatchObject({ email_status: 'waiting' });
  });

  test('telemetry accepts the short formats and those of the libraries', async () => {
    await post('/telemetry/events', { name: 'ExploreScreen', user: 812 });
    await post('/telemetry/events', { api_key: 'k', events: [{ event_type: 'SearchScreen', user_id: '813' }] });
    await post('/telemetry/errors', {
      events: [{ exceptions: [{ errorClass: 'Error', message: 'Oops' }], breadcrumbs: [{ name: 'navigate back' }] }],
    });
    // `toEqual` allows no further fields: both formats are reduced to a name and a user id as
    // text, so the number 812 becomes '812'. An error keeps only its message and the names of its
    // breadcrumbs.
    expect((await control('GET', 'telemetry')).body).toEqual({
      events: [
        { name: 'ExploreScreen', user: '812' },
        { name: 'SearchScreen', user: '813' },
      ],
      errors: [{ message: 'Oops', breadcrumbs: ['navigate back'] }],
    });
  });
});

describe('available in the local network', () => {
  startService({ lan: true });

  test('control requests may use another host name of this machine', async () => {
    // Without `lan`, this host name would get status 403. The address of the sender is still
    // checked, and passes because the test runs on the same machine.
    expect((await sendRequest('GET', '/__control/members', undefined, { Host: 'studio.local:4000' })).status).toBe(200);
  });
});
