import { render, screen } from '@testing-library/react-native';

import { readChatComment } from '@/core/api/records/chatRecords';

import { ChatRow } from './ChatRow';

const doNothing = () => undefined;

function show(comment: object, isGroup = false) {
  const flags = { isNewDay: false, isOwn: false, isGroup, isNotSent: false };
  render(
    <ChatRow
      {...flags}
      comment={readChatComment({ id: 1, timestamp: '2021-03-15T09:05:00Z', ...comment })}
      today=""
      color={undefined}
      onRetry={doNothing}
      onDelete={doNothing}
      navigateTo={doNothing}
    />,
  );
}

test.each([
  ['shows that a message has a content that this version cannot show', { type: 'voice', content: { url: 'a.mp3' } }, true],
  ['shows only the picture of a photo', { type: 'image', content: { url: 'https://a.id/a.jpg' } }, false],
])('%s', (_case, payload, hasText) => {
  show({ message: '', payload });
  expect(screen.queryAllByText('Attachment(s)')).toHaveLength(hasText ? 1 : 0);
});

test.each(['vl_static_group_event', 'vl_group_event'])('shows a notice of the type %s only in a group', (type) => {
  for (const isGroup of [true, false]) {
    show({ message: 'Akunmu diblokir', username: 'Raka', payload: { type, content: {} } }, isGroup);
    expect(screen.queryAllByTestId('bubble')).toHaveLength(isGroup ? 0 : 1);
  }
});
