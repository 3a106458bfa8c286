import { notificationMapper } from './notificationMapper';

it.each([
  ['the id of a live event', { id_notif: 7 }, { id: '7' }],
  ['the push id instead, if there is one', { id: 3, id_notif: 7 }, { id: '3' }],
  ['the text for phones', { content: 'a', content_mobile: 'b' }, { content: 'b' }],
  ['the other text if there is no text for phones', { content: 'a', content_mobile: '' }, { content: 'a' }],
  ['empty fields for missing ones', {}, { id: '', id_user: '', url: '', action: '', username: '', status: '' }],
  [
    'the member who caused the notification and its target',
    { id_user: 812, full_name: 'Ana', profile_picture: 'p.png', url_mobile: 'internal_link', url: 'profile/812' },
    { id_user: '812', username: 'Ana', profilePicture: 'p.png', action: 'internal_link', url: 'profile/812' },
  ],
])('reads %s', (_, data, entry) => {
  expect(notificationMapper(data)).toMatchObject(entry);
});
