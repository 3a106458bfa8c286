import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { switchMember } from '@/core/services/switchMember';

import { ChatInputBar } from './ChatInputBar';

jest.useFakeTimers();

const doNothing = () => undefined;
/** Waits for the icon font and the stored text. */
const settle = () => act(() => jest.runAllTimersAsync());
const field = () => screen.getByPlaceholderText('Type a message');

async function openChat(idRoom: string, template = '', onSubmit: (text: string) => void = doNothing) {
  const { unmount } = render(<ChatInputBar idRoom={idRoom} template={template} onSubmit={onSubmit} onPhoto={doNothing} />);
  await settle();
  return unmount;
}

test('sends the corrected text once and clears the field if iOS corrects a word while the keyboard closes', async () => {
  const sent: string[] = [];
  await openChat('1', '', (text) => sent.push(text));
  fireEvent(field(), 'focus');
  fireEvent.changeText(field(), 'Sampai jumpq');

  fireEvent.press(screen.getByLabelText('Kirim'));
  fireEvent.changeText(field(), 'Sampai jumpa');
  fireEvent(field(), 'blur');
  fireEvent.press(screen.getByLabelText('Kirim'));
  await settle();

  expect(sent).toEqual(['Sampai jumpa']);
  expect(field().props.value).toBe('');
});

test.each<[string, () => unknown, string]>([
  ['its unsent text instead of a template', doNothing, 'Besok jam 7'],
  ['the template if the earlier text was sent', () => fireEvent.press(screen.getByLabelText('Kirim')), 'Hai!'],
  ['no text of a member who has signed out', switchMember, 'Hai!'],
])('a chat that is opened again shows %s', async (title, act, expected) => {
  const close = await openChat(title);
  fireEvent.changeText(field(), 'Besok jam 7');
  await act();
  close();
  await openChat(title, 'Hai!');
  expect(field().props.value).toBe(expected);
});
