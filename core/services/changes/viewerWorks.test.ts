import { clientHttp } from '@/core/api/clientHttp';
import { memberSwitched } from '@/core/store/memberSwitched';
import { appStore } from '@/core/store/store';
import { mergeWorkStats } from '@/core/store/works';

import { likeSong, countWorkView } from './viewerWorks';

const song = { id_journey: '7', id_user: '9', is_liked_by_viewer: false, total_view: 10 };
const stats = (record = song) => mergeWorkStats(record, appStore.getState().works['7']);
const respondWith = (code: number) =>
  jest.spyOn(clientHttp, 'post').mockResolvedValue({ status: 200, data: { code, result: {} } });

beforeEach(() => appStore.dispatch(memberSwitched({ id_user: '5' })));

test('shows a like on every screen at once, and reverts it if the service refuses it', async () => {
  const post = respondWith(200);
  await likeSong(song);
  const body = { related_to: 'id_journey', id_related_to: 7, id_user: '5' };
  expect(post).toHaveBeenCalledWith('/v1/timeline/send_like', body, expect.anything());
  expect(stats()).toMatchObject({ isLiked: true });

  respondWith(500);
  jest.spyOn(clientHttp, 'get').mockRejectedValue(new Error('timeout'));
  const unliking = likeSong(song);
  expect(stats()).toMatchObject({ isLiked: false });
  expect(await unliking).toBe(false);
  expect(stats()).toMatchObject({ isLiked: true });
});

test("after a lost response, checks the like in the owner's list", async () => {
  jest.spyOn(clientHttp, 'post').mockRejectedValue(new Error('timeout'));
  const result = [{ ...song, type: 'song', is_liked_by_viewer: 1 }];
  jest.spyOn(clientHttp, 'get').mockResolvedValue({ status: 200, data: { code: 200, result } });
  expect(await likeSong(song)).toBe(true);
  expect(stats()).toMatchObject({ isLiked: true });
});

test('counts a view after the service has counted it, and does not count it twice in newer records', async () => {
  respondWith(500);
  await countWorkView(song);
  expect(stats().totalView).toBe(10);

  respondWith(200);
  await countWorkView(song);
  await countWorkView(song);
  expect(stats().totalView).toBe(12);
  expect(stats({ ...song, total_view: 12 }).totalView).toBe(12);
  expect(stats({ ...song, total_view: 40 }).totalView).toBe(40);
});

test('ignores accepted requests after another member has signed in', async () => {
  respondWith(200);
  const changes = [likeSong(song), countWorkView(song)];
  appStore.dispatch(memberSwitched({ id_user: '6' }));
  await Promise.all(changes);
  expect(appStore.getState().works).toEqual({});
});
