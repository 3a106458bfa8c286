import { readChatComment, readChatRoom } from '@/core/api/records/chatRecords';
import type { ChatComment } from '@/core/api/records/chatRecords';

import { _constructListComments, getTextMessage, getUniqueId } from './chatComments';

const comment = (fields: Partial<ChatComment>): ChatComment => ({ unique_id: 'u', message: '', ...fields });
const photo = { payload: { type: 'image', content: { url: 'p.jpg' } }, username_as: 'Ana', room_name: 'Orkes' };

it.each([
  ['a short message', comment({ message: 'x'.repeat(20) }), 'x'.repeat(20)],
  ['a long message', comment({ message: 'x'.repeat(21) }), `${'x'.repeat(20)}...`],
  ['a photo in a group', comment({ ...photo, room_type: 'group' }), 'Ana @ Orkes send a photo'],
  ['a photo in a chat with one member', comment({ ...photo, room_type: 'single' }), 'Orkes send you a photo'],
  ['a photo with a message', comment({ ...photo, message: 'Lihat' }), 'Lihat'],
  ['an empty comment', comment({}), ''],
])('creates the notification text for %s', (_, sent, text) => {
  expect(getTextMessage(sent)).toBe(text);
});

describe('the comments of a room', () => {
  const old = comment({ id: 1, unique_id: 'a', unix_nano_timestamp: 10 });
  const young = comment({ id: 2, unique_id: 'b', unix_nano_timestamp: 20 });
  const pending = comment({ unique_id: 'c' });

  it.each([
    [
      'removes a duplicate and keeps the first copy',
      [{ ...young, message: 'loaded' }, young, old],
      [{ ...young, message: 'loaded' }, old],
    ],
    [
      'puts unconfirmed comments first',
      [young, old, pending, comment({ unique_id: 'd' })],
      [pending, comment({ unique_id: 'd' }), young, old],
    ],
    [
      'shows a comment only once after the service has confirmed it',
      [{ ...pending, id: 3, unix_nano_timestamp: 15 }, pending, young],
      [young, { ...pending, id: 3, unix_nano_timestamp: 15 }],
    ],
    [
      "keeps an unconfirmed comment if another member's comment has the same id",
      [{ ...pending, id: 3, email: '813' }, pending],
      [pending, { ...pending, id: 3, email: '813' }],
    ],
    ['keeps older comments that have the same id', [{ ...young, unique_id: 'a' }, old], [{ ...young, unique_id: 'a' }, old]],
  ])('%s', (_, given, expected) => {
    expect(_constructListComments(given)).toEqual(expected);
  });
});

it('creates different ids for messages in the same second', () => {
  jest.spyOn(Date, 'now').mockReturnValue(1_600_000_000_900);
  expect([1, 2, 3].map(() => getUniqueId('812'))).toEqual(['8121600000000', '8121600000001', '8121600000002']);
});

it('reads comments and rooms from the service and from the cache', () => {
  const sent = readChatComment({
    id: '7',
    unique_temp_id: 'a1',
    message: 'Hai',
    username: 'Ana',
    email: 812,
    user_avatar_url: 'a.png',
    status: 'sent',
    payload: '{"type":"image","content":{"url":"p.jpg"}}',
    timestamp: '2026-12-25T01:00:00Z',
    unix_nano_timestamp: 5,
  });
  expect(sent).toMatchObject({ id: 7, unique_id: 'a1', email: '812', username_as: 'Ana', payload: photo.payload, isRead: false });
  expect(readChatComment(JSON.parse(JSON.stringify(sent)))).toEqual(sent);

  const room = readChatRoom({
    id: 5,
    room_name: 'Orkes',
    chat_type: 'group',
    avatar_url: 'g.png',
    unread_count: '3',
    unique_id: 'r5',
    last_comment: { id: 7, message: 'Hai', timestamp: '2026-12-25T01:00:00Z' },
    participants: [{ id: 1, email: 812 }],
  });
  expect(room).toMatchObject({
    id: '5',
    name: 'Orkes',
    room_type: 'group',
    avatar: 'g.png',
    count_notif: 3,
    last_comment_id: 7,
    last_comment_message: 'Hai',
    participants: [{ email: '812', id_str: '1' }],
  });
  expect(readChatRoom(JSON.parse(JSON.stringify(room)))).toEqual(room);
});
