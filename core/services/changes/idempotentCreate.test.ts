import { clientHttp } from '@/core/api/clientHttp';
import type { Endpoint } from '@/core/api/endpoint';
import { outcomeOf } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { readFields } from '@/core/util/read';
import { Service } from '@/service/service';

import { confirmDuplicate } from '../alerts/alertWithTwoButton';
import { switchMember } from '../switchMember';

import {
  addArtwork,
  addConcert,
  addPerformance,
  addSongFile,
  addVideo,
  claimReward,
  createAccount,
  placeOrder,
  proposeSession,
  publishArtistPage,
  publishAudition,
  publishPost,
  publishProject,
  publishShare,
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
  return { status: 200, data };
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
  confirmed.mockReset().mockResolvedValue(false);
});

const outcomeAfter = async <P, R>(endpoint: Endpoint<P, R>, sent: P) => outcomeOf(await sendRequest(endpoint, sent));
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
  song: () => () => {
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

describe.each(Object.entries(KINDS))('%s', (_name, make) => {
  test('is created once if the response is lost', async () => {
    const send = make();
    outcomes.post = ['late'];
    expect(await send()).toBe('none');
    expect(await send()).toBe('accepted');
    expect([countPosts(), confirmed.mock.calls.length]).toEqual([1, 1]);
    // The app has found the first record. If the member now sends the same data again, this is intended. So the app creates a
    // second record without asking.
    expect(await send()).toBe('accepted');
    expect([countPosts(), confirmed.mock.calls.length]).toEqual([2, 1]);
  });

  test('is sent again if it never reached the service', async () => {
    const send = make();
    outcomes.post = ['never', 'never'];
    expect(await send()).toBe('none');
    expect(await send()).toBe('none');
    expect(await send()).toBe('accepted');
    expect([countPosts(), confirmed.mock.calls.length]).toEqual([3, 0]);
  });
});

test('after a lost response, sends nothing until the existing posts can be loaded', async () => {
  outcomes = { post: ['late'], get: ['never'] };
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('none');
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('none');
  expect(countPosts()).toBe(1);
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('accepted');
  expect([countPosts(), confirmed.mock.calls]).toEqual([1, [['Halo']]]);
});

test('finds a post whose response was lost, even if another one was published in the meantime', async () => {
  outcomes.post = ['late'];
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('none');
  expect(await outcomeAfter(publishPost, post('Dunia'))).toBe('accepted');
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('accepted');
  expect([countPosts(), confirmed.mock.calls]).toEqual([2, [['Halo']]]);
});

test('creates a second post if the member wants both', async () => {
  confirmed.mockResolvedValue(true);
  outcomes.post = ['late'];
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('none');
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('accepted');
  expect(countPosts()).toBe(2);
});

test('treats an error response as an empty list of posts', async () => {
  outcomes = { post: ['never'], get: ['refused'] };
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('none');
  expect(await outcomeAfter(publishPost, post('Halo'))).toBe('accepted');
});

test('does not mistake an older record with the same title or name for a new one', async () => {
  expect(await outcomeAfter(addConcert, concert('Malam Akustik'))).toBe('accepted');
  const again = { ...concert('Malam Akustik'), event_date: '2031-01-08 19:00' };
  outcomes.post = ['never'];
  expect(await outcomeAfter(addConcert, again)).toBe('none');
  expect(await outcomeAfter(addConcert, again)).toBe('accepted');

  const video = { ...work, url_video: 'https://www.youtube.com/watch?v=dQw4w9WgXcQ' };
  expect(await outcomeAfter(addVideo, video)).toBe('accepted');
  for (const journey of service.state.journeys) journey.created_at = '2021-01-01 10:00:00';
  outcomes.post = ['never'];
  expect(await outcomeAfter(addVideo, video)).toBe('none');
  expect(await outcomeAfter(addVideo, video)).toBe('accepted');
  expect(confirmed).not.toHaveBeenCalled();
});

test('sends a registration again without asking if the account does not exist yet', async () => {
  const account = { email: 'baru@example.com', password: 'rahasia' };
  outcomes.post = ['never'];
  expect(await outcomeAfter(createAccount, account)).toBe('none');
  expect(await outcomeAfter(createAccount, account)).toBe('accepted');
  expect(confirmed).not.toHaveBeenCalled();
});

test('does not mistake a paid order for one whose response was lost', async () => {
  expect(await outcomeAfter(placeOrder, order())).toBe('accepted');
  for (const paid of service.state.orders) paid.status = 'settlement';
  outcomes.post = ['never'];
  expect(await outcomeAfter(placeOrder, order())).toBe('none');
  expect(await outcomeAfter(placeOrder, order())).toBe('accepted');
  expect(confirmed).not.toHaveBeenCalled();
});

test('asks before sending a different order, because the payment history shows no difference', async () => {
  outcomes.post = ['late'];
  expect(await outcomeAfter(placeOrder, order())).toBe('none');
  const response = await sendRequest(placeOrder, order({ duration: '12 months' }));
  expect(response.result).toMatchObject({ redirect_payment: expect.stringContaining('order_id') as string });
  expect([countPosts(), confirmed.mock.calls.length]).toEqual([1, 1]);
});

test('claims a reward only once if the response is lost', async () => {
  const id_user = service.state.members.find(({ about }) => about === 'points to spend')?.id_user;
  const claim = { id_reward: '21', id_user, full_name: 'A', email: 'a@b.id', address: 'Solo', phone: '1' };
  outcomes.post = ['late'];
  expect(await outcomeAfter(claimReward, claim)).toBe('none');
  expect(await outcomeAfter(claimReward, claim)).toBe('accepted');
  expect([countPosts(), confirmed.mock.calls.length]).toEqual([1, 0]);
});
