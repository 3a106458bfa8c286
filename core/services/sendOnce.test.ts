import { ask } from '@/core/api/ask';
import { clientHttp } from '@/core/api/clientHttp';
import type { Endpoint } from '@/core/api/endpoint';
import { getSingleVoucherDetail, getVoucherUser } from '@/core/api/endpoints/membership';
import { getUserFeed } from '@/core/api/endpoints/timeline';
import { isAccepted, outcomeOf } from '@/core/api/envelope';
import { readFields } from '@/core/util/read';
import { Service } from '@/service/service';

import { changeMember } from './changeMember';
import {
  addArtwork, addConcert, addMusicExperience, addPerformance, addSongFile, addSongLink, addVideo, claimReward, claimStarReward, placeOrder,
  proposeSession, publishArtistPage, publishAudition, publishPost, publishProject, publishShare, takeFreeSeat,
} from './creations';

const ME = '813';
const service = new Service({ port: 0 });

/** What becomes of the next requests: "late" is done, but its answer gets lost; "never" doesn't arrive. */
type Fate = 'late' | 'never' | 'refused' | undefined;
let fates: { post: Fate[]; get: Fate[] };
let log: string[];

function call(method: 'GET' | 'POST', address: string, sent: unknown, parameters?: object) {
  const { pathname: path, searchParams } = new URL(address, 'http://service');
  log.push(`${method} ${path.replace(/^\/+/, '')}`);
  const fate = (method === 'POST' ? fates.post : fates.get).shift();
  if (fate === 'never') throw new Error('No connection');
  if (fate === 'refused') return { status: 200, data: { code: 500, message: 'Ads is empty' } };
  const body = readFields(JSON.parse(JSON.stringify(sent ?? {})));
  const query = { ...Object.fromEntries(searchParams), ...readFields(parameters) };
  const data = JSON.parse(service.callApi({ method, path, query, body, files: {} } as never, { headers: {} } as never)) as unknown;
  if (fate === 'late') throw new Error('No answer');
  return { status: 200, data };
}
jest.spyOn(clientHttp, 'get').mockImplementation(async (path, options) => call('GET', path, {}, options?.params));
jest.spyOn(clientHttp, 'post').mockImplementation(async (path, body, options) => call('POST', path, body, options?.params));

beforeEach(async () => {
  service.reset();
  await changeMember();
  await changeMember({ id_user: ME });
  fates = { post: [], get: [] };
  log = [];
});

const go = async <P, R>(endpoint: Endpoint<P, R>, sent: P) => outcomeOf(await ask(endpoint, sent));
async function resultOf<P, R>(endpoint: Endpoint<P, R>, asked: P): Promise<R> {
  const answer = await ask(endpoint, asked);
  if (!isAccepted(answer)) throw new Error(answer.message);
  return answer.result;
}
/** Questions that are asked by POST don't count. */
const sentOut = () => log.filter((one) => one.startsWith('POST') && !one.endsWith('check_claim')).length;

const post = (description: string) => ({ id_user: ME, description, image: [], image_name: [], id_topic: ['8'], role: 'community' });
const concert = (event_name: string) => ({ id_user: ME, event_name, event_location: 'Ruang Putih', event_date: '2031-01-01 19:00', broadcast_notif: 1 });
const picture = `data:image/png;base64,${'iVBORw0KGgo'.repeat(40)}`;
const order = (more: object = {}) => ({ id_user: ME, package_type: 'pro', duration: '1 month', token_voucher: null, payment_channel: 'gopay', ...more });

async function postsWith(text: string): Promise<number> {
  const posts = await resultOf(getUserFeed, { timeline_from: ME, id_user: ME, start: 0, limit: 50 });
  return posts.filter(({ description }) => description === text).length;
}

const KINDS: Record<string, () => readonly [send: () => Promise<string>, prepare: () => Promise<void>]> = (() => {
  const kind = <S, P extends S, R>(endpoint: Endpoint<P, R> & { prepare: (place: S) => Promise<void> }, sent: P) => () =>
    [() => go(endpoint, sent), () => endpoint.prepare(sent)] as const;
  const work = { id_user: ME, title: 'Karya', description: 'Baru' };
  return {
    post: kind(publishPost, post('Halo <3 & "kamu"\nbaris dua 😀')),
    share: kind(publishShare, { id: '2402', related_to: 'id_ads', id_user: ME, description: '', title: 'Video' }),
    concert: kind(addConcert, concert('Malam Akustik')),
    'song by link': kind(addSongLink, { ...work, url_song: 'https://open.spotify.com/track/1' }),
    'song by file': () => {
      const upload = () => {
        const id_song = service.state.nextId();
        service.state.songFiles.set(id_song, '/media/songs/baru.mp3');
        return id_song;
      };
      return [() => go(addSongFile, { ...work, id_song: upload(), cover_image: picture }), () => addSongFile.prepare(work)];
    },
    video: kind(addVideo, { ...work, url_video: 'https://www.youtube.com/watch?v=dQw4w9WgXcQ' }),
    artwork: kind(addArtwork, { ...work, image: [picture, picture], image_name: ['a.png', 'b.png'] }),
    performance: kind(addPerformance, { ...work, company: 'Band', event_date: '03/2021', role: 'Gitaris', event_location: 'Solo', media: [] }),
    experience: kind(addMusicExperience, { id_user: ME, role: 'Gitaris', company: 'Band', description: 'Tur', media: [], startJoin: '03/2021', until: 'Now' }),
    project: kind(publishProject, { ...work, profession: [{ name: 'Drummer' }], location_name: 'Jakarta', spesification: 'y', post_duration: '14 hari' }),
    audition: kind(publishAudition, {
      ...work, location_name: 'Solo', startDate: '01/01/2031', endDate: '01/02/2031', image: picture, genre: [], benefits: [], term_condition: '', submission_reference: '',
    }),
    'artist page': kind(publishArtistPage, {
      ...work, artist_picture: picture, banner_picture: picture, genre: [], members: [], location_name: 'Solo', phone: '1', social_media: [], songs: [],
    }),
    session: kind(proposeSession, {
      ...work, speaker_name: 'Ani', speaker_profession: 'Vokalis', about_speaker: '', speaker_photo: picture, available_presentation: 1, date_schedule: '2031-01-01', price: '0',
      session_moderator: '', total_seats: 5, portofolio: [],
    }),
    order: kind(placeOrder, order()),
  };
})();

describe.each(Object.entries(KINDS))('%s', (_name, make) => {
  test.each([
    ['prepared', true],
    ['unprepared', false],
  ])('whose answer got lost is there once (%s)', async (_how, isPrepared) => {
    const [send, prepare] = make();
    if (isPrepared) await prepare();
    fates.post = ['late'];
    fates.get = ['never'];
    expect(await send()).toBe('none');
    expect(await send()).toBe('accepted');
    expect(sentOut()).toBe(1);
    // On purpose.
    expect(await send()).toBe('accepted');
    expect(sentOut()).toBe(2);
  });

  test('that never arrived is sent again', async () => {
    const [send, prepare] = make();
    expect(await send()).toBe('accepted');
    await prepare();
    fates.post = ['never', 'never'];
    expect(await send()).toBe('none');
    expect(await send()).toBe('none');
    expect(await send()).toBe('accepted');
    expect(sentOut()).toBe(4);
  });

  test('that is looked for at once needs no second try', async () => {
    const [send] = make();
    fates.post = ['late'];
    expect(await send()).toBe('accepted');
  });
});

test('while nobody tells what has arrived, nothing is sent, and the member reads why', async () => {
  await publishPost.prepare({ id_user: ME });
  fates = { post: ['late'], get: ['never', 'never', 'refused'] };
  expect(await go(publishPost, post('Halo'))).toBe('none');
  expect(await ask(publishPost, post('Halo'))).toMatchObject({ message: expect.stringContaining('Belum pasti') });
  // The list had been told before, so that a refusal doesn't say that it is empty.
  expect(await go(publishPost, post('Halo'))).toBe('none');
  expect(await go(publishPost, post('Halo'))).toBe('accepted');
  expect([sentOut(), await postsWith('Halo')]).toEqual([1, 1]);
});

test('a first try waits for no look', async () => {
  fates.get = ['never'];
  await publishPost.prepare({ id_user: ME });
  expect(await go(publishPost, post('Halo'))).toBe('accepted');
  expect(log).toHaveLength(2);
});

test('what was accepted meanwhile is not taken for what got lost', async () => {
  await publishPost.prepare({ id_user: ME });
  expect(await go(publishPost, post('Pagi'))).toBe('accepted');
  fates = { post: ['never'], get: ['never'] };
  expect(await go(publishPost, post('Pagi'))).toBe('none');
  // The same words with another topic.
  expect(await go(publishPost, { ...post('Pagi'), id_topic: ['9'] })).toBe('accepted');
  expect(await go(publishPost, post('Pagi'))).toBe('accepted');
  expect(await postsWith('Pagi')).toBe(3);
});

test.each([
  ['with words', 'A', 'B'],
  ['without', '', ''],
])('photos %s that got lost are known again in any order', async (_name, first, second) => {
  const photo = (words: string, file: string) => ({ ...post(words), image: [`${picture}${file.repeat(6000)}`], image_name: ['a'] });
  await publishPost.prepare({ id_user: ME });
  fates = { post: ['late', 'never'], get: ['never'] };
  expect(await go(publishPost, photo(first, 'x'))).toBe('none');
  expect(await go(publishPost, photo(second, 'y'))).toBe('none');
  expect(await go(publishPost, photo(second, 'y'))).toBe('accepted');
  expect(await go(publishPost, photo(first, 'x'))).toBe('accepted');
  expect(sentOut()).toBe(3);
});

test.each([
  ['duration', order(), order({ duration: '12 month' }), 2],
  ['bank', order({ payment_channel: 'bca' }), order(), 2],
  ['voucher', order({ voucher_code: 'A' }), order({ voucher_code: 'B' }), 2],
  ["voucher's token only", order({ voucher_code: 'A' }), order({ voucher_code: 'A', token_voucher: '' }), 1],
])('an order with another %s after a lost one', async (_name, lost, next, count) => {
  fates = { post: ['late'], get: ['never'] };
  expect(await go(placeOrder, lost)).toBe('none');
  expect(await go(placeOrder, next)).toBe('accepted');
  expect(sentOut()).toBe(count);
});

test.each([
  ['keeps nobody from a first order', ['refused', 'refused'], 2],
  ['takes no old order for the new one', ['refused', 'never'], 2],
] as const)('a list of orders that is refused %s', async (_name, get, count) => {
  expect(await go(placeOrder, order({ duration: '3 month' }))).toBe('accepted');
  log = [];
  await changeMember({ id_user: ME });
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 600_000);
  fates = { post: ['never'], get: [...get] };
  await placeOrder.prepare({ id_user: ME });
  expect(await go(placeOrder, order())).toBe('none');
  expect(await go(placeOrder, order())).toBe('accepted');
  expect(sentOut()).toBe(count);
  jest.mocked(Date.now).mockRestore();
});

/** What a member has once or not at all. */
test.each([
  ['seat', async () => {
    const [voucher] = await resultOf(getVoucherUser, { id_user: '812' });
    const checked = await resultOf(getSingleVoucherDetail, { type: 'session_ads', voucher_code: voucher?.voucher_code ?? '', id_user: '812' });
    const seat = { id_ads: '2701', id_user: '812', whatsapp: '1', full_name: 'A', email: 'a@b.id', token_voucher: checked?.token_voucher, payment_channel: null };
    return () => go(takeFreeSeat, seat);
  }],
  ['reward', async () => {
    const id_user = service.state.members.find(({ about }) => about === 'points to spend')?.id_user;
    return () => go(claimReward, { id_reward: '21', id_user, full_name: 'A', email: 'a@b.id', address: 'Solo', phone: '1' });
  }],
  ['reward of the stars', async () => {
    const id_user = service.state.members.find(({ about }) => about === 'premium')?.id_user;
    return () => go(claimStarReward, { type: 'MASTER', feature: 'vl_connect', id_user });
  }],
])('a %s is had once', async (_name, make) => {
  const send = await make();
  log = [];
  fates = { post: ['late'], get: ['never'] };
  expect(await send()).toBe('none');
  expect(await send()).toBe('accepted');
  expect(sentOut()).toBe(1);
});

test('the next member starts anew', async () => {
  fates = { post: ['late'], get: ['never'] };
  expect(await go(publishPost, post('Halo'))).toBe('none');
  await changeMember({ id_user: '812' });
  expect(await go(publishPost, { ...post('Halo'), id_user: '812' })).toBe('accepted');
  expect(sentOut()).toBe(2);
});
