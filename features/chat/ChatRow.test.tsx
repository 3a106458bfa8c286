import { render, screen } from '@testing-library/react-native';

import { readChatComment } from '@/core/api/records/chatRecords';

import { ChatRow } from './ChatRow';

const doNothing = () => undefined;

test.each([
  ['shows that a message has a content that this version cannot show', { type: 'voice', content: { url: 'a.mp3' } }, true],
  ['shows only the picture of a photo', { type: 'image', content: { url: 'https://a.id/a.jpg' } }, false],
])('%s', (_case, payload, hasText) => {
  const comment = readChatComment({ id: 1, message: '', payload, timestamp: '2021-03-15T09:05:00Z' });
  const flags = { isNewDay: false, isOwn: false, isGroup: false, isNotSent: false };
  render(
    <ChatRow
      {...flags}
      comment={comment}
      today=""
      color={undefined}
      onRetry={doNothing}
      onDelete={doNothing}
      navigateTo={doNothing}
    />,
  );
  expect(screen.queryAllByText('Attachment(s)')).toHaveLength(hasText ? 1 : 0);
});
