import { fireEvent, render, waitFor } from '@testing-library/react-native';

import { readFeedComments } from '@/core/api/records/feedComment';

import { listingComments } from './commentCalls';
import { CommentRow } from './CommentRow';
import { CommentThread } from './CommentThread';

test('typing a comment draws no other comment anew', async () => {
  const draw = jest.spyOn(CommentRow.prototype, 'render');
  const comments = readFeedComments([1, 2, 3].map((id) => ({ id_comment: id, full_name: `Ayu ${id}`, comment: 'halo' })));
  const screen = render(
    <CommentThread
      calls={listingComments}
      idSubject="9"
      comments={comments}
      total={3}
      onRefresh={async () => true}
      userData={{ id_user: '812' }}
      navigateTo={jest.fn()}
    />,
  );
  await waitFor(() => expect(screen.getByText('Ayu 3')).toBeTruthy());
  const drawn = draw.mock.calls.length;
  fireEvent.changeText(screen.getByTestId('chat_input_text'), 'Aku ikut');
  await waitFor(() => expect(screen.getByDisplayValue('Aku ikut')).toBeTruthy());
  expect(draw).toHaveBeenCalledTimes(drawn);
});
