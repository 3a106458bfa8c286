import { clientHttp } from '@/core/api/clientHttp';
import type { Endpoint } from '@/core/api/endpoint';
import { getUserFeed } from '@/core/api/endpoints/timeline';
import { getSingleVoucherDetail, getVoucherUser } from '@/core/api/endpoints/vouchers';
import { isAccepted, outcomeOf } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { dayjs } from '@/core/util/dayjs';
import { readFields } from '@/core/util/read';
import { Service } from '@/service/service';

import { createAccount } from '../accounts';
import { confirmDuplicate } from '../alerts/alertWithTwoButton';
import { switchMember } from '../switchMember';

import {
  addArtwork,
  addConcert,
  addMusicExperience,
  addPerformance,
  addSongFile,
  addSongLink,
  addVideo,
  claimReward,
  placeOrder,
  proposeSession,
  publishArtistPage,
  publishAudition,
  publishPost,
  publishProject,
  publishShare,
  takeFreeSeat,
} from './createEndpoints';

jest.mock('../alerts/alertWithTwoButton');
/**
 * The mock of the dialog that asks whether to send something again. The tests set the member's answer, and check whether the
 * dialog was shown.
 */
const confirmed = jest.mocked(confirmDuplicate);

const ME = '813';
const service = new Service({ port: 0 });

/**
 * The outcome of the next requests. With "late", the service completes the request, but the response is lost. With "never",
 * the request doesn't reach the service.
 */
type Outcome = 'late' | 'never' | 'refused' | undefined;
let outcomes: { post: Outcome[]; get: Outcome[] };
let log: string[];

/**
 * The number of hours by which new records seem too old. This happens if the phone is in another time zone than the service,
 * because the service sends its times without a time zone.
 */
let hoursBehind = 0;
const withoutZone = (data: unknown): unknown =>
  JSON.parse(JSON.stringify(data), (name, value: unknown) =>
    name === 'created_at'
      ? dayjs(value as string)
          .subtract(hoursBehind, 'hour')
          .format('YYYY-MM-DD HH:mm:ss')
      : value,
  );

function call(method: 'GET' | 'POST', url: string, sent: unknown, parameters?: object) {
  const { pathname: path, searchParams } = new URL(url, 'http://service');
  log.push(`${method} ${path.replace(/^\/+/, '')}`);
  const outcome = (method === 'POST' ? outcomes.post : outcomes.get).shift();
  if (outcome === 'never') throw new Error('No connection');
  if (outcome === 'refused') return { status: 200, data: { code: 500, message: 'Nanti lagi' } };
  const body = readFields(JSON.parse(JSON.stringify(sent ?? {})));
  const query = { ...Object.fromEntries(searchParams), ...readFields(parameters) };
  const data = JSON.parse(
    service.callApi({ method, path, query, body, files: {} } as never, { headers: {} } as never),
  ) as unknown;
  if (outcome === 'late') throw new Error('No response');
  return { status: 200, data: hoursBehind ? withoutZone(data) : data };
}
jest.spyOn(clientHttp, 'get').mockImplementation(async (path, options) => call('GET', path, {}, options?.params));
jest.spyOn(clientHttp, 'post').mockImplementation(async (path, body, options) => call('POST', path, body, options?.params));

beforeEach(async () => {
  service.reset();
  service.state.orders = [];
  await switchMember();
  await switchMember({ id_user: ME });
  outcomes = { post: [], get: [] };
  log = [];
  hoursBehind = 0;
  confirmed.mockReset().mockResolvedValue(false);
});

const outcomeAfter = async <P, R>(endpoint: Endpoint<P, R>, sent: P) => outcomeOf(await sendRequest(endpoint, sent));
async function resultOf<P, R>(endpoint: Endpoint<P, R>, parameters: P): Promise<R> {
  const response = await sendRequest(endpoint, parameters);
  if (!isAccepted(response)) throw new Error(response.message);
  return response.result;
}
const countPosts = () => log.filter((one) => one.startsWith('POST')).length;

const post = (description: string) => ({
  id_user: ME,
  description,
  image: [],
  image_name: [],
  id_topic: ['8'],
  role: 'community',
});
const concert = (event_name: string) => ({
  id_user: ME,
  event_name,
  event_location: 'Ruang Putih',
  event_date: '2031-01-01 19:00',
  broadcast_notif: 1,
});
const picture = `data:image/png;base64,${'iVBORw0KGgo'.repeat(40)}`;
const order = (more: object = {}) => ({
  id_user: ME,
  package_type: 'pro',
  duration: '1 month',
  token_voucher: null,
  payment_channel: 'gopay',
  ...more,
});

async function postsWith(text: string): Promise<number> {
  const posts = await resultOf(getUserFeed, { timeline_from: ME, id_user: ME, start: 0, limit: 50 });
  return posts.filter(({ description }) => description === text).length;
}

const work = { id_user: ME, title: 'Karya', description: 'Baru' };

/**
 * Prepares a request for each kind of record. The returned function sends this request, so that a test can send the same data
 * several times.
 */
const KINDS: Record<string, () => () => Promise<string>> = {
  post: () => () => outcomeAfter(publishPost, post('Halo <3 & "kamu"\nbaris dua 😀')),
  share: () => () =>
    outcomeAfter(publishShare, { id: '2402', related_to: 'id_ads', id_user: ME, description: '', title: 'Video' }),
  concert: () => () => outcomeAfter(addConcert, concert('Malam Akustik')),
  'song by link': () => () => outcomeAfter(addSongLink, { ...work, url_song: 'https://open.spotify.com/track/1' }),
  'song by file': () => () => {
    const id_song = service.state.nextId();
    service.state.songFiles.set(id_song, '/media/songs/baru.mp3');
    return outcomeAfter(addSongFile, { ...work, id_song, cover_image: picture });
  },
  video: () => () => outcomeAfter(addVideo, { ...work, url_video: 'https://www.youtube.com/watch?v=dQw4w9WgXcQ' }),
  artwork: () => () => outcomeAfter(addArtwork, { ...work, image: [picture, picture], image_name: ['a.png', 'b.png'] }),
  performance: () => () =>
    outcomeAfter(addPerformance, {
      ...work,
      company: 'Band',
      event_date: '03/2021',
      role: 'Gitaris',
      event_location: 'Solo',
      media: [],
    }),
  experience: () => () =>
    outcomeAfter(addMusicExperience, {
      id_user: ME,
      role: 'Gitaris',
      company: 'Band',
      description: 'Tur',
      media: [],
      startJoin: '03/2021',
      until: 'Now',
    }),
  project: () => () =>
    outcomeAfter(publishProject, {
      ...work,
      profession: [{ name: 'Drummer' }],
      location_name: 'Jakarta',
      spesification: 'y',
      post_duration: '14 hari',
    }),
  audition: () => () =>
    outcomeAfter(publishAudition, {
      ...work,
      location_name: 'Solo',
      startDate: '01/01/2031',
      endDate: '01/02/2031',
      image: picture,
      genre: [],
      benefits: [],
      term_condition: '',
      submission_reference: '',
    }),
  'artist page': () => () =>
    outcomeAfter(publishArtistPage, {
      ...work,
      artist_picture: picture,
      banner_picture: picture,
      genre: [],
      members: [],
      location_name: 'Solo',
      phone: '1',
      social_media: [],
      songs: [],
    }),
  session: () => () =>
    outcomeAfter(proposeSession, {
      ...work,
      speaker_name: 'Ani',
      speaker_profession: 'Vokalis',
      about_speaker: '',
      speaker_photo: picture,
      available_presentation: 1,
      date_schedule: '2031-01-01',
      price: '0',
      session_moderator: '',
      total_seats: 5,
      portofolio: [],
    }),
  order: () => () => outcomeAfter(placeOrder, order()),
};
/** Sends a request and returns the error message for the member, if there is one. */
const messageOf = async <P>(endpoint: Endpoint<P, unknown>, sent: P) => (await sendRequest(endpoint, sent)).message;

describe.each(Object.entries(KINDS))('%s', (_name, make) => {
  test.each([0, 2])('is created once if the response is lost and the service is %d hours behind', async (hours) => {
    hoursBehind = hours;
    const send = make();
    outcomes.post = ['late'];
    expect(await send()).toBe('accepted');
    expect([countPosts(), confirmed.mock.calls.length]).toEqual([1, 1]);
    // The app has found the first record. If the member now sends the same data again, this is intended. So the app creates a
    // second record without asking.
    expect(await send()).toBe('accepted');
    expect([countPosts(), confirmed.mock.calls.length]).toEqual([2, 1]);
  });

  test('is created only once, even if the first check for an existing record fails', async () => {
    const send = make();
    outcomes = { post: ['late'], get: ['never'] };
    expect(await send()).toBe('none');
    expect(await send()).toBe('accepted');
    expect(countPosts()).toBe(1);
  });

  test('is sent again if it never reached the service', async () => {
    const send = make();
    outcomes.post = ['never', 'never'];
    expect(await send()).toBe('none');
    expect(await send()).toBe('none');
    expect(await send()).toBe('accepted');
    expect(countPosts()).toBe(3);
    log = [];
    expect(await send()).toBe('accepted');
    expect(log).toHaveLength(1);
  });
});

test.each(['never', 'refused'] as const)(
  'asks before each further try while the existing posts cannot be loaded: %s',
  async (outcome) => {
    outcomes = { post: ['late', 'late', 'late'], get: Array<Outcome>(8).fill(outcome) };
    expect(await messageOf(publishPost, post('Halo'))).toBeUndefined();
    expect(confirmed).not.toHaveBeenCalled();
    for (const [words, answer, count] of [
      ['Halo', false, 1],
      ['Halo', true, 2],
      ['Halo', undefined, 2],
      ['Pagi', true, 3],
    ] as const) {
      confirmed.mockReset().mockResolvedValue(answer);
      expect((await messageOf(publishPost, post(words))) ?? '').toContain(answer === false ? 'Cek dulu' : '');
      expect([countPosts(), confirmed.mock.calls]).toEqual([count, [[undefined, words === 'Pagi', 'post']]]);
    }
    // The request for the list of posts now succeeds. So the app finds the post whose response was lost.
    outcomes.get = [];
    confirmed.mockReset().mockResolvedValue(false);
    expect(await outcomeAfter(publishPost, post('Pagi'))).toBe('accepted');
    expect([countPosts(), confirmed.mock.calls]).toEqual([3, [['Pagi', false, 'post']]]);
  },
);

test('while a post is being sent, does not send the same one again, but sends a different one', async () => {
  const responses = ['Halo', 'Halo', 'Pagi'].map((words) => outcomeAfter(publishPost, post(words)));
  expect(await Promise.all(responses)).toEqual(['accepted', 'accepted', 'accepted']);
  expect(countPosts()).toBe(2);
});

test('sends a registration again without asking if the account does not exist yet', async () => {
  const account = { email: 'baru@example.com', password: 'rahasia' };
  outcomes.post = ['never'];
  expect(await outcomeAfter(createAccount, account)).toBe('none');
  expect(await outcomeAfter(createAccount, account)).toBe('accepted');
  expect(confirmed).not.toHaveBeenCalled();
});

test('asks again if another dialog has replaced the question', async () => {
  confirmed.mockResolvedValueOnce(undefined);
  outcomes.post = ['late'];
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('none');
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('accepted');
  expect([countPosts(), confirmed.mock.calls.length]).toEqual([1, 2]);
});

test('after several lost posts, asks only about the one that is sent again', async () => {
  outcomes = { post: ['late', 'late'], get: Array<Outcome>(3).fill('never') };
  confirmed.mockResolvedValue(true);
  for (const words of ['🔥', '🎸']) await outcomeAfter(publishPost, post(words));
  expect(countPosts()).toBe(2);
  confirmed.mockReset().mockResolvedValue(false);
  expect(await outcomeAfter(publishPost, post('🎸'))).toBe('accepted');
  expect(confirmed.mock.calls).toEqual([['🎸', false, 'post']]);
});

test.each([
  ['has found it', ['never'], 'Halo'],
  ['has failed', ['never', 'never'], undefined],
] as const)('after a different post, finds the lost one again if the first search %s', async (_name, checks, found) => {
  confirmed.mockResolvedValueOnce(true);
  outcomes = { post: ['late'], get: [...checks] };
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('none');
  expect(await outcomeAfter(publishPost, post('Pagi'))).toBe('accepted');
  expect(await outcomeAfter(publishPost, post('Malam'))).toBe('accepted');
  expect(confirmed.mock.calls).toEqual([[found, true, 'post']]);
  confirmed.mockReset().mockResolvedValue(false);
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('accepted');
  expect(confirmed).toHaveBeenCalledWith('Halo', false, 'post');
  expect(await postsWith('Halo')).toBe(1);
});

test('after another member has signed in, asks nothing and sends nothing for the previous member', async () => {
  outcomes = { post: ['late'], get: ['never'] };
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('none');
  const retry = outcomeAfter(publishPost, post('Halo'));
  await switchMember({ id_user: '812' });
  expect(await retry).toBe('none');
  expect([countPosts(), confirmed.mock.calls.length]).toEqual([1, 0]);
});

test('sends nothing if another member signs in while the question is open', async () => {
  confirmed.mockImplementationOnce(() => switchMember({ id_user: '812' }).then(() => true));
  outcomes.post = ['late'];
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('none');
  expect(countPosts()).toBe(1);
});

test('does not mistake a paid order for one whose response was lost', async () => {
  expect(await outcomeAfter(placeOrder, order())).toBe('accepted');
  for (const paid of service.state.orders) paid.status = 'settlement';
  outcomes.post = ['never'];
  expect(await outcomeAfter(placeOrder, order())).toBe('none');
  expect(confirmed).not.toHaveBeenCalled();
});

test('treats an error response as an empty list of posts', async () => {
  outcomes = { post: ['never'], get: ['refused'] };
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('none');
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('accepted');
});

test.each([
  ['if the member wants both', true, 2],
  ['not if the member wants only the first one', false, 1],
])('sends a corrected post in addition to the lost one: %s', async (_name, isWanted, count) => {
  confirmed.mockResolvedValue(isWanted);
  outcomes = { post: ['late'], get: ['never'] };
  expect(await outcomeAfter(publishPost, post('Selamat pgi'))).toBe('none');
  expect(await outcomeAfter(publishPost, post('Selamat pagi'))).toBe('accepted');
  expect(confirmed).toHaveBeenCalledWith('Selamat pgi', true, 'post');
  expect(countPosts()).toBe(count);
});

test('asks before sending a different order, although the list shows no difference', async () => {
  outcomes = { post: ['late'], get: ['never'] };
  expect(await outcomeAfter(placeOrder, order())).toBe('none');
  expect(await outcomeAfter(placeOrder, order({ duration: '12 months' }))).toBe('accepted');
  expect(confirmed.mock.calls).toEqual([[expect.any(String), true, 'order']]);
});

test.each([
  ['the same text, but two days older', publishPost, post('Pagi'), post('Pagi')],
  ['the same name, but another date', addConcert, { ...concert('Tur'), event_date: '2030-01-01 19:00' }, concert('Tur')],
] as const)('does not mistake a record with %s for the lost one', async (_name, endpoint, existing, sent) => {
  const send = endpoint as Endpoint<object, unknown>;
  expect(await outcomeAfter(send, existing)).toBe('accepted');
  const created = service.state.posts.at(-1);
  if (created) created.created_at = dayjs().subtract(2, 'day').toISOString();
  outcomes.post = ['never'];
  expect(await outcomeAfter(send, sent)).toBe('none');
  expect(await outcomeAfter(send, sent)).toBe('accepted');
  expect(countPosts()).toBe(3);
});

/** A member can get the same seat or reward only once. So if the response is lost, the app must not repeat the request. */
test.each([
  [
    'seat',
    async () => {
      const [voucher] = await resultOf(getVoucherUser, { id_user: '812' });
      const checked = await resultOf(getSingleVoucherDetail, {
        type: 'session_ads',
        voucher_code: voucher?.voucher_code ?? '',
        id_user: '812',
      });
      const seat = {
        id_ads: '2701',
        id_user: '812',
        whatsapp: '1',
        full_name: 'A',
        email: 'a@b.id',
        token_voucher: checked?.token_voucher,
        payment_channel: null,
      };
      return () => sendRequest(takeFreeSeat, seat);
    },
    { payment_midtrans: '' },
  ],
  [
    'reward',
    async () => {
      const id_user = service.state.members.find(({ about }) => about === 'points to spend')?.id_user;
      return () =>
        sendRequest(claimReward, { id_reward: '21', id_user, full_name: 'A', email: 'a@b.id', address: 'Solo', phone: '1' });
    },
    undefined,
  ],
])('requests a %s only once if the response is lost', async (_name, make, result) => {
  const send = await make();
  log = [];
  outcomes.post = ['late'];
  const response = await send();
  expect(outcomeOf(response)).toBe('accepted');
  if (result) expect(response.result).toMatchObject(result);
  expect(countPosts()).toBe(1);
});

test('forgets the lost posts of the previous member', async () => {
  outcomes = { post: ['late'], get: ['never'] };
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('none');
  await switchMember({ id_user: '812' });
  expect(await outcomeAfter(publishPost, { ...post('Halo'), id_user: '812' })).toBe('accepted');
  expect(countPosts()).toBe(2);
});
