import { render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AccessibilityInfo } from 'react-native';

import { readChatComment } from '@/core/api/records/chatRecords';

import { ChatRow } from './ChatRow';

const doNothing = () => undefined;

const rowOf = (fields: object, flags: Partial<ComponentProps<typeof ChatRow>> = {}) => (
  <ChatRow
    isNewDay={false}
    isOwn={false}
    isGroup={false}
    isNotSent={false}
    comment={readChatComment({ id: 1, timestamp: '2021-03-15T09:05:00Z', ...fields })}
    color={undefined}
    onRetry={doNothing}
    onDelete={doNothing}
    navigateTo={doNothing}
    {...flags}
  />
);

test.each([
  ['shows that a message has a content that this version cannot show', { type: 'voice', content: { url: 'a.mp3' } }, true],
  ['shows only the picture of a photo', { type: 'image', content: { url: 'https://a.id/a.jpg' } }, false],
])('%s', (_case, payload, hasText) => {
  render(rowOf({ message: '', payload }));
  expect(screen.queryAllByText('Attachment(s)')).toHaveLength(hasText ? 1 : 0);
});

test.each(['vl_static_group_event', 'vl_group_event'])('shows a notice of the type %s only in a group', (type) => {
  for (const isGroup of [true, false]) {
    render(rowOf({ message: 'Akunmu diblokir', username: 'Raka', payload: { type, content: {} } }, { isGroup }));
    expect(screen.queryAllByTestId('bubble')).toHaveLength(isGroup ? 0 : 1);
  }
});

test('VoiceOver reads a message that arrives while the conversation is open, but no other messages', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReturnValue();
  const fields = { message: 'Latihan jam 7', username: 'Raka' };
  render(rowOf(fields));
  render(rowOf(fields, { isNew: true, isOwn: true }));
  expect(announce).not.toHaveBeenCalled();
  render(rowOf(fields, { isNew: true }));
  expect(announce.mock.calls.map(([words]) => words)).toEqual(['Raka: Latihan jam 7']);
});
