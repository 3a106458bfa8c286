import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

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
