import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { readFeedComments } from '@/core/api/records/feedComment';

import { listingComments } from './commentApi';
import { CommentRow } from './CommentRow';
import { CommentThread } from './CommentThread';

const comments = readFeedComments([1, 2, 3].map((id) => ({ id_comment: id, full_name: `Ayu ${id}`, comment: 'halo' })));

const thread = (api = listingComments, onRefresh = async () => true) => (
  <CommentThread
    api={api}
    idTarget="9"
    comments={comments}
    total={3}
    onRefresh={onRefresh}
    userData={{ id_user: '812' }}
    navigateTo={jest.fn()}
  />
);

test('typing a comment re-renders no other comment', async () => {
  const renderRow = jest.spyOn(CommentRow.prototype, 'render');
  render(thread());
  const field = await screen.findByTestId('chat_input_text');
  await waitFor(() => expect(renderRow).toHaveBeenCalled());
  const renderCount = renderRow.mock.calls.length;
  fireEvent.changeText(field, 'Aku ikut');
  await waitFor(() => expect(screen.getByDisplayValue('Aku ikut')).toBeTruthy());
  expect(renderRow).toHaveBeenCalledTimes(renderCount);
});

test('the list scrolls to a new comment, unless the member is already writing another one', async () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockClear();
  const write = async () => ({ data: { code: 200, message: 'OK', result: {} } });
  let showNewComment: (isLoaded: boolean) => void = () => undefined;
  render(thread({ ...listingComments, write }, () => new Promise((resolve) => (showNewComment = resolve))));
  const field = await screen.findByTestId('chat_input_text');
  for (const next of ['Kapan', '']) {
    fireEvent.changeText(field, 'Aku ikut');
    fireEvent.press(screen.getByText('Post'));
    await waitFor(() => expect(field.props.value).toBe(''));
    fireEvent.changeText(field, next);
    await act(async () => showNewComment(true));
    expect(scroll).toHaveBeenCalledTimes(next ? 0 : 1);
  }
});
