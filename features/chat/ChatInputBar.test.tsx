import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { AppState } from 'react-native';

import { switchMember } from '@/core/services/switchMember';
import { KEY_UNSENT_CHAT_TEXTS } from '@/core/storage/keys';
import { getLocalStorage } from '@/core/storage/localStorage';

import { ChatInputBar } from './ChatInputBar';

jest.useFakeTimers();

test('sends the corrected text once and clears the field if iOS corrects a word while the keyboard closes', async () => {
  const sent: string[] = [];
  render(<ChatInputBar idRoom="1" onSubmit={({ comment }) => sent.push(comment)} />);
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

const openChat = (idRoom: string, template = '') => {
  const ref = createRef<ChatInputBar>();
  const { unmount, getByPlaceholderText, getByLabelText } = render(
    <ChatInputBar ref={ref} idRoom={idRoom} template={template} />,
  );
  const field = () => getByPlaceholderText('Type a message');
  return {
    close: unmount,
    focusScreen: () => act(() => ref.current?.showUnsentText()),
    text: (): unknown => field().props.value,
    write: (text: string) => fireEvent.changeText(field(), text),
    send: () => fireEvent.press(getByLabelText('Kirim')),
    sendAndClose: () => {
      fireEvent(field(), 'focus');
      fireEvent.press(getByLabelText('Kirim'));
      fireEvent(field(), 'blur');
      unmount();
      act(() => jest.runAllTimers());
    },
  };
};

type OpenChat = (template?: string) => ReturnType<typeof openChat>;

test.each<[string, (open: OpenChat) => unknown, string]>([
  [
    'its unsent text, even if a second screen with this chat was closed in the meantime',
    (open) => {
      const below = open();
      const above = open();
      above.write('Besok jam');
      above.close();
      below.focusScreen();
      expect(below.text()).toBe('Besok jam');
      below.close();
    },
    'Besok jam',
  ],
  [
    'no text that was sent in a second screen',
    (open) => {
      open().write('Besok jam 7');
      const below = open();
      const above = open();
      above.send();
      above.close();
      below.focusScreen();
      expect(below.text()).toBe('');
    },
    '',
  ],
  [
    'no text that was sent while the screen was being closed',
    (open) => {
      const chat = open();
      chat.write('Besok jam 7');
      chat.sendAndClose();
    },
    '',
  ],
  [
    'its unsent text instead of a template',
    (open) => {
      const chat = open();
      chat.write('Besok jam');
      chat.close();
      open('Hai!').close();
    },
    'Besok jam',
  ],
  [
    'no template that was opened earlier and not sent',
    (open) => {
      const earlier = open();
      earlier.write('Oke');
      earlier.send();
      const chat = open('Hai!');
      chat.focusScreen();
      expect(chat.text()).toBe('Hai!');
      chat.close();
    },
    '',
  ],
  [
    'no text of a member who has signed out',
    async (open) => {
      const chat = open();
      chat.write('Rahasia');
      await switchMember();
      chat.close();
    },
    '',
  ],
])('a chat shows %s', async (title, play, expected) => {
  const open: OpenChat = (template) => openChat(title, template);
  await play(open);
  expect(open().text()).toBe(expected);
});

test('a text is stored when the member leaves the app, and deleted from the phone when it is sent', async () => {
  const chat = openChat('9');
  chat.write('Besok jam 7');
  jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener('background'));
  expect(await getLocalStorage(KEY_UNSENT_CHAT_TEXTS)).toContain('Besok jam 7');
  chat.send();
  expect(await getLocalStorage(KEY_UNSENT_CHAT_TEXTS)).not.toContain('Besok jam 7');
});
