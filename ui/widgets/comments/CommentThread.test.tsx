import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';

import { readFeedComments } from '@/core/api/records/feedComment';

import { listingComments } from './commentApi';
import type { CommentApi } from './commentApi';
import { CommentRow } from './CommentRow';
import { CommentThread } from './CommentThread';

const comments = readFeedComments([1, 2, 3].map((id) => ({ id_comment: id, full_name: `Ayu ${id}`, comment: 'halo' })));

async function open(api: CommentApi = listingComments) {
  render(
    <CommentThread
      api={api}
      idTarget="9"
      comments={comments}
      total={3}
      onRefresh={async () => true}
      userData={{ id_user: '812' }}
      navigateTo={jest.fn()}
    />,
  );
  await waitFor(() => expect(screen.getByText('Ayu 3')).toBeTruthy());
  return screen.getByTestId('chat_input_text');
}

test('typing a comment re-renders no other comment', async () => {
  const renderRow = jest.spyOn(CommentRow.prototype, 'render');
  const field = await open();
  const renderCount = renderRow.mock.calls.length;
  fireEvent.changeText(field, 'Aku ikut');
  await waitFor(() => expect(screen.getByDisplayValue('Aku ikut')).toBeTruthy());
  expect(renderRow).toHaveBeenCalledTimes(renderCount);
});

test('scrolls to the focused field, unless the comment is sent in the meantime', async () => {
  jest.useFakeTimers();
  const measureField = jest.spyOn(View.prototype, 'measureInWindow');
  const field = await open({
    ...listingComments,
    write: async () => ({ status: 200, data: { code: 200, message: 'OK', result: {} } }),
  });
  const focus = () => {
    measureField.mockClear();
    fireEvent(field, 'focus');
  };
  const passASecond = () => act(() => jest.advanceTimersByTimeAsync(1000));

  focus();
  await passASecond();
  expect(measureField).toHaveBeenCalled();

  fireEvent.changeText(field, 'Aku ikut');
  focus();
  // There is no `blur` event here, because on phones, the field keeps the focus when the member presses "Post".
  fireEvent.press(screen.getByText('Post'));
  await passASecond();
  expect(field.props.value).toBe('');
  expect(measureField).not.toHaveBeenCalled();
});
