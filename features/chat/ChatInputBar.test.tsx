import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { ChatInputBar } from './ChatInputBar';

jest.useFakeTimers();

test('sends the corrected text once and clears the field if iOS corrects a word while the keyboard closes', async () => {
  const sent: string[] = [];
  render(<ChatInputBar onSubmit={({ comment }) => sent.push(comment)} />);
  // Wait for the icon font.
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
