import { clientHttp } from '@/core/api/clientHttp';
import { memberChanged } from '@/core/store/memberChanged';
import { appStore } from '@/core/store/store';
import { lookOfWork } from '@/core/store/works';

import { likeWork, viewWork } from './viewerWorks';

const song = { id_journey: '7', is_liked_by_viewer: false, total_view: 10 };
const look = (record = song) => lookOfWork(record, appStore.getState().works['7']);
const answerWith = (code: number) =>
  jest.spyOn(clientHttp, 'post').mockResolvedValue({ status: 200, data: { code, result: {} } });

beforeEach(() => appStore.dispatch(memberChanged({ id_user: '5' })));

test('a like shows on every screen at once, and goes back when it is refused', async () => {
  const post = answerWith(200);
  await likeWork(song);
  const body = { related_to: 'id_journey', id_related_to: 7, id_user: '5' };
  expect(post).toHaveBeenCalledWith('/v1/timeline/send_like', body, expect.anything());
  expect(look()).toMatchObject({ isLiked: true });

  answerWith(500);
  const unliking = likeWork(song);
  expect(look()).toMatchObject({ isLiked: false });
  expect(await unliking).toBe(false);
  expect(look()).toMatchObject({ isLiked: true });
});

test('a view counts once the service has counted it, and once in newer records', async () => {
  answerWith(500);
  await viewWork(song);
  expect(look().totalView).toBe(10);

  answerWith(200);
  await viewWork(song);
  await viewWork(song);
  expect(look().totalView).toBe(12);
  expect(look({ ...song, total_view: 12 }).totalView).toBe(12);
  expect(look({ ...song, total_view: 40 }).totalView).toBe(40);
});

test('what the service accepts after the member has gone is nothing to the next one', async () => {
  answerWith(200);
  const changes = [likeWork(song), viewWork(song)];
  appStore.dispatch(memberChanged({ id_user: '6' }));
  await Promise.all(changes);
  expect(appStore.getState().works).toEqual({});
});

test('a like that hangs while the member changes neither holds up nor joins what the next one likes', async () => {
  const answers: (() => void)[] = [];
  const response = { status: 200, data: { code: 200, result: {} } };
  const post = jest.spyOn(clientHttp, 'post').mockReset();
  post.mockImplementation(() => new Promise((resolve) => answers.push(() => resolve(response))));
  // Liked and taken back: the second request waits for the first.
  const former = [likeWork(song), likeWork(song)];
  appStore.dispatch(memberChanged({ id_user: '6' }));
  const next = likeWork(song);
  answers.forEach((answer) => answer());
  await Promise.all([...former, next]);
  expect(post.mock.calls.map(([, body]) => body)).toMatchObject([{ id_user: '5' }, { id_user: '6' }]);
  expect(look()).toMatchObject({ isLiked: true });
});
