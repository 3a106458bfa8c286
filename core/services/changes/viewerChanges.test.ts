import { clientHttp } from '@/core/api/clientHttp';
import { memberSwitched } from '@/core/store/memberSwitched';
import { mergePostStats, postsDispatcher, postsReducer } from '@/core/store/posts';
import { appStore } from '@/core/store/store';

import { deletePost, followMember, likePost } from './viewerChanges';

const post = { id_timeline: '3', is_liked: false, total_like: 10, total_comment: 2 };
const stats = (record = post) => mergePostStats(record, appStore.getState().posts['3']);

const respondWith = (code: number) =>
  jest.spyOn(clientHttp, 'post').mockResolvedValue({ status: 200, data: { code, result: {} } });

beforeEach(() => {
  appStore.dispatch(memberSwitched({ id_user: '5' }));
  respondWith(200);
});

test('shows a like on every card of the post, with older and newer records, but not on other posts', async () => {
  appStore.dispatch(postsDispatcher.changePost('4', { isLiked: true }));
  const other = appStore.getState().posts['4'];
  await likePost(post);
  expect(stats()).toEqual({ isLiked: true, totalLike: 11, totalComment: 2 });
  expect(stats({ ...post, is_liked: true, total_like: 12 })).toMatchObject({ isLiked: true, totalLike: 12 });
  expect(appStore.getState().posts['4']).toBe(other);
});

test('reverts a refused like or deletion', async () => {
  respondWith(500);
  const liking = likePost(post);
  const deleting = deletePost('3', () => Promise.reject(new Error('timeout')));
  expect(stats()).toMatchObject({ isLiked: true, totalLike: 11 });
  expect(appStore.getState().posts['3']?.isDeleted).toBe(true);
  expect(await Promise.all([liking, deleting])).toEqual([false, false]);
  expect(stats()).toMatchObject({ isLiked: false, totalLike: 10 });
  expect(appStore.getState().posts['3']?.isDeleted).toBe(false);
});

test('shows that the member follows somebody if the request is refused because of an earlier one from another phone', async () => {
  respondWith(400);
  jest.spyOn(clientHttp, 'get').mockResolvedValue({ status: 200, data: { code: 200, result: { status: 'followed' } } });
  expect(await followMember('9', true)).toBe(true);
  expect(appStore.getState().follows['9']).toBe(true);
});

test('ignores a response that arrives after another member has signed in', async () => {
  const liking = likePost(post);
  appStore.dispatch(memberSwitched({ id_user: '6' }));
  await liking;
  expect(appStore.getState().posts).toEqual({});
});

test.each([
  [
    "replace the member's change if they were requested after it",
    200,
    { isLiked: false, otherLikes: 10, totalComment: 9, asOf: 200 },
  ],
  ["do not replace the member's change if they were requested before it", 50, { isLiked: true, totalComment: 3, asOf: 100 }],
])('loaded records %s', (_, requestedAt, entry) => {
  const changed = { isLiked: true, totalComment: 3, asOf: 100 };
  const fresh = { ...post, total_comment: 9 };
  const refresh = postsDispatcher.refreshPosts([fresh, { ...fresh, id_timeline: '8' }], requestedAt);
  expect(postsReducer({ 3: changed }, refresh)).toEqual({ 3: entry });
});

test("shows the new counts of an opened post on its card, including the member's own like", async () => {
  const requestedAt = Date.now();
  const opened = { ...post, is_liked: true, total_like: 15, total_comment: 7 };
  appStore.dispatch(postsDispatcher.refreshOpened(opened, requestedAt));
  expect(stats()).toEqual({ isLiked: true, totalLike: 15, totalComment: 7 });
  await likePost(post);
  expect(stats()).toEqual({ isLiked: false, totalLike: 14, totalComment: 7 });
  appStore.dispatch(postsDispatcher.refreshPosts([post], requestedAt - 1));
  expect(stats()).toEqual({ isLiked: false, totalLike: 14, totalComment: 7 });
});

test('uses a record that was requested right after a like, even in the same millisecond', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(1000);
  appStore.dispatch(postsDispatcher.refreshOpened(post, Date.now()));
  await likePost(post);
  appStore.dispatch(postsDispatcher.refreshPosts([{ ...post, is_liked: true, total_like: 15, total_comment: 7 }], Date.now()));
  now.mockRestore();
  expect(stats()).toEqual({ isLiked: true, totalLike: 15, totalComment: 7 });
});
