import { waitFor } from '@testing-library/react-native';
import { Alert, AppState } from 'react-native';

import { clientHttp } from '@/core/api/clientHttp';
import { sendRequest } from '@/core/api/sendRequest';
import { postsDispatcher } from '@/core/store/posts';
import { appStore } from '@/core/store/store';

import { postComments } from './commentApi';

test('finds a comment whose response was lost, even if it is the last one on a popular post', async () => {
  AppState.currentState = 'active';
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const comments = Array.from({ length: 168 }, (_, index) => ({ id_comment: index, id_user: 812, comment: `Komentar ${index}` }));
  jest.spyOn(clientHttp, 'post').mockRejectedValue(new Error());
  jest.spyOn(clientHttp, 'get').mockImplementation(async (_url, options) => {
    const { start = 0, limit = 0 } = (options as { params: { start?: number; limit?: number } }).params;
    return { status: 200, data: { code: 200, result: comments.slice(start, start + limit) } };
  });
  const post = { id_timeline: '9', is_liked: false, total_like: 0, total_comment: 167 };
  appStore.dispatch(postsDispatcher.setPosts([post]));
  const comment = { idTarget: '9', id_user: '812', comment: 'Komentar 167' };
  await sendRequest(postComments.write, comment);
  void sendRequest(postComments.write, comment);
  await waitFor(() => expect(alert.mock.lastCall?.[1]).toContain('“Komentar 167” sepertinya sudah terkirim'));
});
