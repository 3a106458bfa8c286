import { _constructListComments, constructNewComment, getTextMessage, getUniqueId } from './chatComments';
import { readChatComment, readChatRoom } from './chatRecords';
import type { ChatComment } from './chatRecords';

const comment = (fields: Partial<ChatComment>): ChatComment => ({ unique_id: 'u', message: '', ...fields });
const photo = { payload: { type: 'image', content: { url: 'p.jpg' } }, username_as: 'Ana', room_name: 'Orkes' };

it.each([
  ['a short text', comment({ message: 'x'.repeat(20) }), 'x'.repeat(20)],
  ['a longer text', comment({ message: 'x'.repeat(21) }), `${'x'.repeat(20)}...`],
  ['a photo in a group', comment({ ...photo, room_type: 'group' }), 'Ana @ Orkes send a photo'],
  ['a photo for one member', comment({ ...photo, room_type: 'single' }), 'Orkes send you a photo'],
  ['a photo with a text', comment({ ...photo, message: 'Lihat' }), 'Lihat'],
  ['nothing', comment({}), ''],
])('the notification of %s', (_, sent, text) => {
  expect(getTextMessage(sent)).toBe(text);
});

it('keeps each comment once, newest first, and what was just sent before all', () => {
  const old = comment({ id: 1, unix_nano_timestamp: 10 });
  const young = comment({ id: 2, unix_nano_timestamp: 20 });
  const confirmed = comment({ id: 3 });
  const pending = comment({ unique_id: 'pending' });
  expect(_constructListComments([old, young, { ...young, message: 'copy' }, confirmed, pending])).toEqual([
    confirmed,
    pending,
    young,
    old,
  ]);
});

it('two messages of one second share their id', () => {
  jest.spyOn(Date, 'now').mockReturnValueOnce(1_600_000_000_100).mockReturnValueOnce(1_600_000_000_900);
  expect([getUniqueId('812'), getUniqueId('812')]).toEqual(['8121600000000', '8121600000000']);
});

it("reads the service's comments and rooms, and the cached ones again", () => {
  const sent = readChatComment({
    id: '7', unique_temp_id: 'a1', message: 'Hai', username: 'Ana', email: 812, user_avatar_url: 'a.png', status: 'sent',
    payload: '{"type":"image","content":{"url":"p.jpg"}}', timestamp: '2026-12-25T01:00:00Z', unix_nano_timestamp: 5,
  });
  expect(sent).toMatchObject({ id: 7, unique_id: 'a1', email: '812', username_as: 'Ana', payload: photo.payload, isRead: false });
  expect(readChatComment(JSON.parse(JSON.stringify(sent)))).toEqual(sent);
  expect(constructNewComment(sent)).toMatchObject({ id: 7, username: 'Ana', avatar: 'a.png', ownComment: true, isSent: true });

  const room = readChatRoom({
    id: 5, room_name: 'Orkes', chat_type: 'group', avatar_url: 'g.png', unread_count: '3', unique_id: 'r5',
    last_comment: { id: 7, message: 'Hai', timestamp: '2026-12-25T01:00:00Z' }, participants: [{ id: 1, email: 812 }],
  });
  expect(room).toMatchObject({
    id: '5', name: 'Orkes', room_type: 'group', avatar: 'g.png', count_notif: 3, last_comment_id: 7,
    last_comment_message: 'Hai', participants: [{ email: '812', id_str: '1' }],
  });
  expect(readChatRoom(JSON.parse(JSON.stringify(room)))).toEqual(room);
});
