import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Alert, AppState } from 'react-native';

import { clientHttp } from '@/core/api/clientHttp';
import { readFeedComments } from '@/core/api/records/feedComment';

import { listingComments } from './commentApi';
import { CommentRow } from './CommentRow';
import { CommentThread } from './CommentThread';

const comments = readFeedComments([1, 2, 3].map((id) => ({ id_comment: id, full_name: `Ayu ${id}`, comment: 'halo' })));

const thread = (total: number) => (
  <CommentThread
    api={listingComments}
    idTarget="9"
    comments={comments}
    total={total}
    onRefresh={async () => true}
    userData={{ id_user: '812' }}
    navigateTo={jest.fn()}
  />
);

test('typing a comment re-renders no other comment', async () => {
  const renderRow = jest.spyOn(CommentRow.prototype, 'render');
  render(thread(3));
  const field = await screen.findByTestId('chat_input_text');
  const renderCount = renderRow.mock.calls.length;
  fireEvent.changeText(field, 'Aku ikut');
  await waitFor(() => expect(screen.getByDisplayValue('Aku ikut')).toBeTruthy());
  expect(renderRow).toHaveBeenCalledTimes(renderCount);
});

test('a repeated comment counts as the same one, even if others have commented on a popular post since the lost response', async () => {
  AppState.currentState = 'active';
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  jest.spyOn(clientHttp, 'post').mockRejectedValue(new Error());
  jest.spyOn(clientHttp, 'get').mockRejectedValue(new Error());
  const { rerender } = render(thread(200));
  fireEvent.changeText(await screen.findByTestId('chat_input_text'), 'Aku ikut');
  fireEvent.press(screen.getByText('Post'));
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));

  rerender(thread(201));
  fireEvent.press(screen.getByText('Post'));
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(2));
  expect(alert.mock.lastCall?.[1]).toContain('Kirim lagi?');
});
