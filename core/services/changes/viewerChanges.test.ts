import { clientHttp } from '@/core/api/clientHttp';
import { memberSwitched } from '@/core/store/memberSwitched';
import { postsDispatcher } from '@/core/store/posts';
import { appStore } from '@/core/store/store';

import { followMember, likePost } from './viewerChanges';

const post = { id_timeline: '3', is_liked: false, total_like: 10, total_comment: 2 };
const shown = () => appStore.getState().posts['3'];

const respondWith = (code: number, result = {}) => {
  const response = { status: 200, data: { code, result } };
  jest.spyOn(clientHttp, 'post').mockResolvedValue(response);
  jest.spyOn(clientHttp, 'get').mockResolvedValue(response);
};

beforeEach(() => appStore.dispatch(memberSwitched({ id_user: '5' })));

test("shows a like at once, and then the post's new numbers, but doesn't change other posts", async () => {
  respondWith(200, { id_user: 12, is_liked_by_viewer: 1, total_like: 15, total_comment: 7 });
  appStore.dispatch(postsDispatcher.setPosts([post, { ...post, id_timeline: '4' }]));
  const other = appStore.getState().posts['4'];
  const liking = likePost(post);
  expect(shown()).toMatchObject({ is_liked: true, total_like: 11, total_comment: 2 });
  await liking;
  expect(shown()).toMatchObject({ is_liked: true, total_like: 15, total_comment: 7 });
  expect(appStore.getState().posts['4']).toBe(other);
});

test('keeps a like if posts that were requested before it arrive later', async () => {
  appStore.dispatch(postsDispatcher.setPosts([post]));
  const { posts: before } = appStore.getState();
  respondWith(200, { is_liked_by_viewer: 1, total_like: 11, total_comment: 2 });
  await likePost(post);
  appStore.dispatch(postsDispatcher.setPosts([post, { ...post, id_timeline: '4' }], before));
  expect(shown()).toMatchObject({ is_liked: true, total_like: 11 });
  expect(appStore.getState().posts['4']).toMatchObject({ is_liked: false });
});

test('reverts a refused like', async () => {
  respondWith(500);
  const liking = likePost(post);
  expect(shown()).toMatchObject({ is_liked: true, total_like: 11 });
  await liking;
  expect(shown()).toMatchObject({ is_liked: false, total_like: 10 });
});

test('shows that the member follows somebody if the request is refused because of an earlier one from another phone', async () => {
  respondWith(200, { status: 'followed' });
  jest.spyOn(clientHttp, 'post').mockResolvedValue({ status: 200, data: { code: 400, result: {} } });
  expect(await followMember('9', true)).toBe(true);
  expect(appStore.getState().follows['9']).toBe(true);
});

test('ignores a response that arrives after another member has signed in', async () => {
  respondWith(200);
  const liking = likePost(post);
  appStore.dispatch(memberSwitched({ id_user: '6' }));
  await liking;
  expect(appStore.getState().posts).toEqual({});
});

test('keeps a deleted post hidden if the service still returns it', () => {
  appStore.dispatch(postsDispatcher.changePost('3', { isDeleted: true }));
  appStore.dispatch(postsDispatcher.setPosts([post]));
  expect(shown()?.isDeleted).toBe(true);
});
