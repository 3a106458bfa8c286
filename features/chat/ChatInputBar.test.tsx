import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { ChatInputBar } from './ChatInputBar';

jest.useFakeTimers();

test('What an iPhone corrects while the keyboard goes is sent once, and the field is empty then', async () => {
  const sent: string[] = [];
  render(<ChatInputBar onSubmit={({ comment }) => sent.push(comment)} />);
  // The icons' font comes later.
  await act(async () => jest.runAllTimers());
  const field = screen.getByPlaceholderText('Type a message');
  fireEvent(field, 'focus');
  fireEvent.changeText(field, 'Sampai jumpq');

  fireEvent.press(screen.getByLabelText('Kirim'));
  fireEvent.changeText(field, 'Sampai jumpa');
  fireEvent(field, 'blur');
  fireEvent.press(screen.getByLabelText('Kirim'));
  act(() => jest.runAllTimers());

  expect(sent).toEqual(['Sampai jumpa']);
  expect(field.props.value).toBe('');
});
