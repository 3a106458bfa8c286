/*
 * Passes raw values in the formats that the service sends, such as numbers as text, JSON inside
 * text, `null` or empty lists, to the readers and compares the records that come out. Most
 * comparisons use `toMatchObject`, which ignores additional fields of an object but not additional
 * items of a list. Where a field must be absent or a record must match completely, a separate
 * check follows. Several tests read a result a second time, because a record that was already read
 * must stay the same. Reading a member also writes to the shared `chatKeys`.
 */
import { readFields } from '@/core/util/read';

import { chatKeys } from '../chatKeys';

import { readAdRecord } from './adRecord';
import { readExploreContent, readContentFields } from './exploreContent';
import { readFeedComment } from './feedComment';
import { readFollowEntry, readFollowers } from './followEntry';
import { readJourney, readJourneys, readWorksToChoose } from './journey';
import { readLuckyTovoHome } from './luckyTovo';
import { readLiveNotification, readNotificationEntry } from './notificationEntry';
import { readPopupBanner } from './popupBanner';
import { readProfileDetail } from './profileDetail';
import { readSetting } from './setting';
import { readSharedListing } from './sharedListing';
import { readTimelinePost } from './timelinePost';
import { readUserRecord } from './userRecord';
import { readVoucher } from './voucher';

test("reads a member's record and removes the chat key from it", () => {
  const record = readUserRecord({
    id_user: 812,
    total_post: '7',
    free_trial: '0',
    registered_via: 'null',
    private_gender: '0',
    chat_key: 'secret',
    location: { id_city: 3, city_name: 'Bandung' },
    interest: null,
    unknown: [1],
  });
  // The text "null" counts as empty, and `interest` becomes a list even if it is `null`. Fields
  // that the reader doesn't know, such as `unknown`, are kept as they are.
  expect(record).toMatchObject({
    id_user: '812',
    total_post: 7,
    free_trial: false,
    registered_via: '',
    private_gender: 0,
    location: { id_city: '3', city_name: 'Bandung' },
    interest: [],
    unknown: [1],
  });
  expect(record).not.toHaveProperty('chat_key');
  // A field that the input doesn't contain stays absent instead of getting an empty default.
  // `toMatchObject` above can't show this.
  expect(record).not.toHaveProperty('email');
  // The key is stored under the id as text, although the input contains the number 812.
  expect(chatKeys.get('812')).toBe('secret');
  expect(readUserRecord(record)).toEqual(record);
  // Without an id there is no member, so the result has no fields. `map` also passes the index as
  // a second argument, which matters if the reader ever gets another parameter.
  expect([null, [], '', { id_user: '' }].map(readUserRecord)).toEqual([{}, {}, {}, {}]);
  // A missing choice is read as 1, not as 0 like an empty counter. Only this keeps it different
  // from the explicit '0' above, which stays 0.
  for (const unset of [null, '']) expect(readUserRecord({ private_gender: unset })).toEqual({ private_gender: 1 });
});

test('reads the flags, counters and contacts of a profile from different formats', () => {
  // Flags arrive as '0', '1' or the word 'false', which would be true in a plain check for
  // non-empty text. Counters missing from the JSON of `profile_progress` are filled with 0.
  expect(
    readProfileDetail({
      id_user: 812,
      free_trial: '0',
      profile_completed: 'false',
      followed_by_viewer: '1',
      total_followers: '40',
      location: '',
      profile_progress: '{"completed":"2"}',
      contact: { twitter: 'https://x.example/a', instagram: '', email: null, website: ' a.example ' },
    }),
  ).toMatchObject({
    id_user: '812',
    free_trial: false,
    profile_completed: false,
    followed_by_viewer: true,
    total_followers: 40,
    full_name: '',
    profile_progress: { completed: 2, total_progress: 0 },
    contact: { twitter: 'https://x.example/a', website: 'a.example' },
  });
  // An empty list stands for "no location". The key itself must be missing, because
  // `toHaveProperty` also finds a key whose value is `undefined`.
  expect(readProfileDetail({ location: [] })).not.toHaveProperty('location');
  expect(readProfileDetail({ contact: [] }).contact).toEqual({});
  // `free_trial` can also be a number other than 0 or 1. Both readers must agree that 14 means
  // true.
  for (const read of [readProfileDetail, readUserRecord]) expect(read({ id_user: 812, free_trial: 14 }).free_trial).toBe(true);
});

// Each row contains raw fields and the part of the entry that they must produce. `content_mobile`
// is only a fallback: it is used if `content` is empty, and ignored if both are filled. A single
// `id_notif` fills both ids, but a separate `id` is kept.
test.each([
  ['only the text for phones', { content: '', content_mobile: 'b' }, { content: 'b' }],
  ['both texts', { content: '<b>a</b>', content_mobile: 'a' }, { content: '<b>a</b>' }],
  ['one id', { id_notif: 7 }, { id: '7', id_notif: '7' }],
  ['a separate id for the push notification', { id: 3, id_notif: 7 }, { id: '3', id_notif: '7' }],
  [
    'a listing',
    { data_ads: { id_ads: 4, label_status: 'Aktif' }, additional_data: '' },
    { ads: { id_ads: '4', label_status: 'Aktif', title: '' }, additional: {} },
  ],
])('reads a notification with %s', (_case, fields, entry) => {
  expect(readNotificationEntry(fields)).toMatchObject(entry);
  // A live notification counts as unread whatever status it arrives with, so the 'read' passed
  // here must be overwritten.
  expect(readLiveNotification({ ...fields, status: 'read' })).toMatchObject({ ...entry, status: 'unread' });
});

test('reads a setting from text, from JSON and from JSON inside text', () => {
  const banner = { bannerId: 7, link: 'profile/812', internal_link: '1' };
  const read = { bannerId: '7', image: '', link: 'profile/812', internal_link: true };
  // This text isn't valid JSON, so `readSetting` falls back to the original value.
  expect(readSetting({ value: '40.0.0' }).value).toBe('40.0.0');
  // Three forms of the same banner: an object, a list with one object, and that list as JSON text.
  // `readSetting` parses the text, and `readPopupBanner` takes the banner out of the list.
  const values = [banner, [banner], JSON.stringify([banner])].map((value) => readSetting({ value }).value);
  expect(values.map(readPopupBanner)).toEqual([read, read, read]);
  expect(['', '[]', 'soon', null].map((value) => readPopupBanner(readSetting({ value }).value))).toEqual([
    null,
    null,
    null,
    null,
  ]);
});

// Only the month counts, so the day 15 is dropped and the date becomes the first of March. A text
// that isn't a date gives `undefined` for both fields.
test.each([
  ['03/2021', '2021-03-01', 'Mar 2021'],
  ['15/03/2021', '2021-03-01', 'Mar 2021'],
  ['soon', undefined, undefined],
])('reads the month of a performance from "%s"', (date, day, month) => {
  const journey = readJourney({ id_journey: 5, additional_data: JSON.stringify({ event_date: date }) });
  expect([journey.event_date, journey.event_date_id]).toEqual([day, month]);
});

test('reads a work from JSON text, and from a record that was already read', () => {
  const data = { url_video: 'https://youtu.be/dQw4w9WgXcQ', in_app_player: '1', media: null };
  const journey = readJourney({
    id_journey: 5,
    total_view: '12',
    created_at: '2020-01-03 10:00:00',
    additional_data: JSON.stringify(data),
  });
  // The two date texts are derived from `created_at`, and the cover from the id of the video in
  // `url_video`.
  expect(journey).toMatchObject({
    id_journey: '5',
    total_view: 12,
    created_id: '3 Jan 2020',
    created_month: 'Jan 2020',
    additional_data: { in_app_player: true, cover_image: expect.stringContaining('/vi/dQw4w9WgXcQ/mqdefault.jpg') },
  });
  // The second read gets `additional_data` as an object instead of JSON text, and the derived
  // fields are already there. Neither may change the result.
  expect(readJourney(journey)).toEqual(journey);
  expect(readJourney({ additional_data: '{broken' }).additional_data).toEqual({});
  // A single record without a list around it is read as a list with one work.
  expect(readJourneys({ id_journey: 5 })).toHaveLength(1);
  expect(readJourneys(null)).toEqual([]);
});

test.each(['https://www.youtube.com/shorts/dQw4w9WgXcQ?feature=share', 'https://youtube.com/live/dQw4w9WgXcQ'])(
  'the video %s has a thumbnail',
  (url_video) => {
    // The slash after the id proves that the query `?feature=share` wasn't taken as part of it.
    expect(readJourney({ additional_data: { url_video } }).additional_data.cover_image).toContain('/vi/dQw4w9WgXcQ/');
  },
);

test.each([
  ['https://a.id/own.jpg', 'https://a.id/own.jpg'],
  ['', 'mqdefault.jpg'],
])('for choosing works, a video with the cover "%s" is shown with %s, and elsewhere with its thumbnail', (cover_image, shown) => {
  const videos = [{ additional_data: JSON.stringify({ url_video: 'https://youtu.be/dQw4w9WgXcQ', cover_image }) }];
  // Here the work's own cover wins, and the thumbnail only replaces an empty one. `readJourneys`
  // uses the thumbnail even if the work has its own cover.
  expect(readWorksToChoose(videos)[0]?.additional_data.cover_image).toContain(shown);
  expect(readJourneys(videos)[0]?.additional_data.cover_image).toContain('mqdefault.jpg');
});

// A label that consists only of a hyphen means that there is no label. A hyphen within a label
// must survive.
test.each([
  ['-', ''],
  ['Pre-order', 'Pre-order'],
])('reads the button label "%s" as "%s"', (name, label) => {
  expect(readAdRecord({ additional_data: { redirect: { name } } }).additional_data.redirect?.name).toBe(label);
});

test('converts the different formats of a post to a single one', () => {
  const post = readTimelinePost({
    type: 'post',
    id_timeline: 9,
    is_liked_by_viewer: '1',
    total_like: '3',
    topic_name: 'Gigs, Gear',
    id_topic: "['8','6']",
    additional_data: '{"type_post":"share","id_ads":4}',
    source: 'ads',
    data_ads: { id_ads: 4, deleted_at: '2021-01-01' },
  });
  // `is_liked` comes from `is_liked_by_viewer`, since either field is enough. The ids in
  // `id_topic` arrive with single quotes, which are replaced before the text is parsed. Missing
  // counters become 0 and missing attachments an empty list.
  expect(post).toMatchObject({
    id_timeline: '9',
    is_liked: true,
    total_like: 3,
    total_comment: 0,
    topics: ['Gigs', 'Gear'],
    id_topic: ['8', '6'],
    attachment: [],
    additional_data: { id_ads: '4' },
    data_ads: { id_ads: '4', deleted_at: '2021-01-01' },
  });
  // The shared record is read as a post, not as a work. `total_comment` matters here, because
  // `isTimelinePost` recognises a post by this field.
  expect(readTimelinePost({ multiple_post: 1, data_journey: { type: 'post', id_timeline: 2 } }).data_journey).toMatchObject({
    id_timeline: '2',
    total_comment: 0,
  });
});

test('a post, a work and a listing with an empty date of deletion still exist', () => {
  // The date of zeros is a non-empty text. If it weren't converted to an empty one, a check of
  // `deleted_at` would take these records for deleted.
  const fields = { deleted_at: '0000-00-00 00:00:00' };
  const records = [readTimelinePost(fields), readJourney(fields), readAdRecord(fields)];
  expect(records.map((record) => record.deleted_at)).toEqual(['', '', '']);
});

test('reads listings, comments and members', () => {
  // A negative `day_left` must not be cut off at 0. In `redirect`, `internal_link` is text and not
  // a flag, so `false` becomes 'false'.
  expect(
    readAdRecord({ id_ads: 3, is_premium: '0', day_left: '-1', additional_data: '{"redirect":{"internal_link":false}}' }),
  ).toMatchObject({
    id_ads: '3',
    is_premium: false,
    day_left: -1,
    additional_data: { redirect: { internal_link: 'false', link: '' } },
  });
  // An object in `is_liked` counts as a like, even if it is empty. Replies are read by the same
  // rules as the comment that contains them.
  expect(
    readFeedComment({ id_comment: 1, total_like: '0', is_liked: null, reply_comment: [{ id_comment: 2, is_liked: {} }] }),
  ).toMatchObject({
    total_like: 0,
    is_liked: false,
    reply_comment: [{ id_comment: '2', is_liked: true }],
  });
  expect(readFollowEntry({ id_user: 4, followed_by_viewer: '1' }).is_followed_by_viewer).toBe(true);
  expect(readFollowEntry({ id_user: 4, followed_by_viewer: '0' }).is_followed_by_viewer).toBe(false);
  // For followers, the member is the one in `followed_by`, so 12 replaces the 4 in `id_user`.
  expect(readFollowers([{ id_user: 4, followed_by: 12 }])).toMatchObject([{ id_user: '12' }]);
  // The list can also arrive as an object with numbers as keys. Gaps, such as the missing key 1,
  // leave no empty entry.
  expect(readFollowers({ 0: { followed_by: 12 }, 2: { followed_by: 14 } })).toMatchObject([{ id_user: '12' }, { id_user: '14' }]);
});

// The last column is the part of the listing that must come out, and its `additional_data` must
// name every key that is left, in order. A video counts as premium unless the service clearly says
// otherwise: a missing value or 2 gives true, and '0' gives false. A rating in `news_feedback`
// counts as given even if its value is '0'.
test.each([
  ['invalid JSON', { additional_data: '{broken' }, { additional_data: {} }],
  [
    'an object instead of JSON text',
    { additional_data: { location: 'Malang' } },
    { additional_data: { location: { name: 'Malang', link: '' } } },
  ],
  [
    'empty fields',
    { day_left: '', available_seats: null, additional_data: '{"redirect":null,"url":""}' },
    { additional_data: {} },
  ],
  [
    'the field names that are used in posts',
    { id: 4, type: 'vc_album', ads_status: 'expired', speaker: { title: 'Ana' } },
    { id_ads: '4', category: 'vc_album', ads_status: 'expired', speaker: [{ title: 'Ana' }] },
  ],
  [
    'an object or a number instead of a flag',
    { user_joined: { id: 5 }, is_session_request: '0', available_podcast: 2, feedback: null },
    { user_joined: true, is_session_request: false, available_podcast: true, feedback: false },
  ],
  ['a city as text', { location: 'Medan' }, { location: { city_name: 'Medan' } }],
  ['a video without `is_premium`', { category: 'video' }, { is_premium: true }],
  ['a video with an unknown value in `is_premium`', { category: 'video', is_premium: 2 }, { is_premium: true }],
  ['a free video', { category: 'video', is_premium: '0' }, { is_premium: false }],
  [
    'a rating of an article',
    { additional_data: { news_feedback: { is_feedback: '0' } } },
    { additional_data: { news_feedback: { is_feedback: true } } },
  ],
  [
    'prices as text',
    { additional_data: '{"price":{"currency":"IDR","normal_price":"50000","discount_price":"0"}}' },
    { additional_data: { price: { normal_price: 50000, discount_price: 0 } } },
  ],
  [
    'episodes',
    {
      additional_data:
        '{"id_vc_album_category":3,"episodeList":[{"id_episode":7,"title":" Napas ","length":"12 mins","is_premium":"0"}]}',
    },
    {
      additional_data: {
        id_vc_album_category: '3',
        episodeList: [{ id_episode: '7', title: 'Napas', length: 12, is_premium: false }],
      },
    },
  ],
  [
    'a submission to an audition',
    { user_submission: { phone: 812, social_media: '["a.example",""]', journey: [{ id_file_attachment: 7, url: 'art.jpg' }] } },
    {
      user_submission: {
        phone: '812',
        social_media: ['a.example'],
        journey: [{ id_file_attachment: '7', attachment_file: 'art.jpg' }],
      },
    },
  ],
])('reads a listing with %s', (_case, fields, read) => {
  const listing = readAdRecord(fields);
  expect(listing).toMatchObject(read);
  // `toMatchObject` would accept additional keys, so they are compared here, including their
  // order. For example, `{"redirect":null,"url":""}` must leave no keys at all.
  expect(Object.keys(listing.additional_data)).toEqual(Object.keys(readFields(readFields(read).additional_data)));
  // A listing that was stored as JSON loses its `undefined` fields. Reading it again must still
  // give an equal record; `toEqual` treats `undefined` and missing fields alike.
  expect(readAdRecord(JSON.parse(JSON.stringify(listing)))).toEqual(listing);
});

// Only `ads_status` decides. The second row has the status 'expired' and still hasn't ended.
test.each([
  [{ ads_status: 'expired', status: 'active' }, true],
  [{ ads_status: 'active', status: 'expired' }, false],
])('reads from %j whether a shared listing has ended', (fields, isExpired) => {
  expect(readSharedListing(readAdRecord(fields)).isExpired).toBe(isExpired);
});

test('reads a voucher from a record or a list, and returns undefined if there is none', () => {
  const voucher = { id_voucher_code: 6, amount_discount: '25', settings: '{"title":"Tiket","description":["Satu kali"]}' };
  const read = {
    id_voucher_code: '6',
    amount_discount: 25,
    settings: { title: 'Tiket', description: ['Satu kali'], term_conditions: [] },
  };
  expect([readVoucher(voucher), readVoucher([voucher])]).toMatchObject([read, read]);
  // An empty object counts as no voucher too, so a caller never gets a voucher with only empty
  // fields from it.
  expect([null, [], {}].map(readVoucher)).toEqual([undefined, undefined, undefined]);
});

// A missing value means that it has started; the zeros, as number or text, mean that it hasn't.
test.each([
  [undefined, true],
  ['0', false],
  [0, false],
  [1, true],
])('reads `is_started` from %j', (is_started, isStarted) => {
  expect(readLuckyTovoHome({ is_started, total_point: '40' })).toMatchObject({
    is_started: isStarted,
    total_point: 40,
    daily_checkin: [],
  });
});

test('reads the explore content from the service and from the cache, and returns undefined if there is no data', () => {
  const content = readExploreContent({
    artist: [{ id_user: 7, interest: null }],
    vm_session: [{ id_ads: 4, available_seats: '3', speaker: [{ title: 'Ana' }] }],
    video: [{ id_ads: 5, additional_data: '{"video_duration":"04:15"}' }],
    gamification: null,
    news_update: 'none',
  });
  // The lists get other names than in the response, for example `vm_session` becomes
  // `velumeetList`. A section without usable data is still present, as an object with empty texts
  // or as an empty list.
  expect(content).toMatchObject({
    artistList: [{ id_user: '7', interest: [] }],
    velumeetList: [{ id_ads: '4', available_seats: 3 }],
    videoList: [{ additional_data: { video_duration: '04:15' } }],
    gamificationData: { title: '', subtitle: '' },
    newsUpdateList: [],
  });
  // The cache contains the new names, so it needs `readContentFields` instead of
  // `readExploreContent`. Both must lead to the same content.
  expect(readContentFields(JSON.parse(JSON.stringify(content)))).toEqual(content);
  expect([null, [], ''].map(readExploreContent)).toEqual([undefined, undefined, undefined]);
});
