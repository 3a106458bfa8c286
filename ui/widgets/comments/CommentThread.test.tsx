import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { FlatList, Modal, View } from 'react-native';

import type { ApiResponse } from '@/core/api/endpoint';
import { readFeedComments } from '@/core/api/records/feedComment';

import { listingComments } from './commentApi';
import type { CommentApi } from './commentApi';
import { CommentRow } from './CommentRow';
import { CommentThread } from './CommentThread';

const comments = readFeedComments([1, 2, 3].map((id) => ({ id_comment: id, full_name: `Ayu ${id}`, comment: 'halo' })));

const ACCEPTING: CommentApi = {
  ...listingComments,
  write: async () => ({ status: 200, data: { code: 200, message: 'OK', result: {} } }),
};

async function open(api: CommentApi = listingComments, onRefresh = async () => true) {
  render(
    <CommentThread
      api={api}
      idTarget="9"
      comments={comments}
      total={3}
      onRefresh={onRefresh}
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

test('scrolls to the focused field, unless the member touches "Post" in the meantime', async () => {
  jest.useFakeTimers();
  const measureField = jest.spyOn(View.prototype, 'measureInWindow');
  const field = await open(ACCEPTING);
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
  // A scroll during the touch would cancel the press.
  fireEvent(screen.getByText('Post'), 'touchStart');
  await passASecond();
  expect(measureField).not.toHaveBeenCalled();

  focus();
  // There is no `blur` event here, because on phones, the field keeps the focus when the member presses "Post".
  fireEvent.press(screen.getByText('Post'));
  await passASecond();
  expect(field.props.value).toBe('');
  expect(measureField).not.toHaveBeenCalled();
});

test('the list scrolls to a new comment, unless the member already writes another one', async () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  let showNewComment: (isLoaded: boolean) => void = () => undefined;
  const field = await open(ACCEPTING, () => new Promise((resolve) => (showNewComment = resolve)));
  const send = async (text: string) => {
    fireEvent.changeText(field, text);
    fireEvent.press(screen.getByText('Post'));
    await waitFor(() => expect(field.props.value).toBe(''));
  };

  await send('Aku ikut');
  fireEvent.changeText(field, 'Kapan');
  await act(async () => showNewComment(true));
  expect(scroll).not.toHaveBeenCalled();

  await send('Kapan mulai?');
  await act(async () => showNewComment(true));
  expect(scroll).toHaveBeenCalled();
});

test('a comment on a popular post is shown, even if it was sent before the other comments had loaded', async () => {
  const all = readFeedComments(
    Array.from({ length: 168 }, (_, index) => ({ id_comment: index + 1, full_name: `Ayu ${index + 1}` })),
  );
  const load = jest.fn(async (_id: string, { start = 0, limit = 0 }) => ({ code: 200, result: all.slice(start, start + limit) }));
  load.mockReturnValueOnce(new Promise(() => undefined));
  render(
    <CommentThread
      api={{ ...ACCEPTING, load }}
      idTarget="9"
      total={167}
      onRefresh={async () => true}
      userData={{ id_user: '812' }}
      navigateTo={jest.fn()}
    />,
  );
  fireEvent.changeText(screen.getByTestId('chat_input_text'), 'Aku ikut');
  fireEvent.press(screen.getByText('Post'));
  await waitFor(() => expect(screen.UNSAFE_getByType(FlatList).props.data?.at(-1)?.full_name).toBe('Ayu 168'));
});

test('a reply that could not be sent is still there when the member starts it again', async () => {
  let respond: (response: ApiResponse<unknown>) => void = () => undefined;
  await open({ ...listingComments, write: () => new Promise((resolve) => (respond = resolve)) });
  const startReply = () => fireEvent.press(screen.getAllByText('Balas')[0]!);
  startReply();
  fireEvent.changeText(await screen.findByDisplayValue('Ayu 1 '), 'Ayu 1 aku bisa');
  fireEvent.press(screen.getAllByText('Post').at(-1)!);
  // The member closes the sheet before the response arrives.
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
  await waitFor(() => expect(screen.queryByDisplayValue('Ayu 1 aku bisa')).toBeNull());
  await act(async () => respond({ data: { code: 500, message: 'Nanti lagi', result: null } }));
  startReply();
  expect(await screen.findByDisplayValue('Ayu 1 aku bisa')).toBeTruthy();
});

test('stops scrolling to a new comment when the member begins to write another one', async () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockClear();
  let showNewComment: (isLoaded: boolean) => void = () => undefined;
  const field = await open(ACCEPTING, () => new Promise((resolve) => (showNewComment = resolve)));
  const grow = (height: number) => act(async () => screen.UNSAFE_getByType(FlatList).props.onContentSizeChange(400, height));
  fireEvent.changeText(field, 'Aku ikut');
  fireEvent.press(screen.getByText('Post'));
  await waitFor(() => expect(field.props.value).toBe(''));
  await act(async () => showNewComment(true));
  await grow(900);
  expect(scroll).toHaveBeenCalledTimes(2);
  fireEvent.changeText(field, 'Kapan');
  await grow(1000);
  expect(scroll).toHaveBeenCalledTimes(2);
});
