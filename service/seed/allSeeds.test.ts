import { createSeed } from './allSeeds';
import { RANGES } from './ids';
import { MEMBERS } from './members';

beforeAll(() => jest.useFakeTimers({ now: new Date('2026-12-01T09:00:00') }));
afterAll(() => jest.useRealTimers());

test('a new row in the table of members changes no other seeded data', () => {
  const { members, ...everything } = createSeed();
  MEMBERS.push([
    '867',
    'Gita Savitri',
    'f',
    'Singer',
    'Solo Artist',
    'Bandung',
    'Pop,Jazz',
    'Baru pindah, cari teman main musik.',
  ]);
  const { members: more, ...everythingAfter } = createSeed();
  MEMBERS.pop();
  expect(more).toHaveLength(members.length + 1);
  expect(more.filter(({ id_user }) => id_user !== '867')).toEqual(members);
  expect(everythingAfter).toEqual(everything);
});

test('the ranges of ids don’t overlap, and no id or e-mail address is used twice', () => {
  const ranges = Object.values(RANGES).sort(([one], [other]) => one - other);
  ranges.forEach(([first, last], index) => {
    expect(first).toBeLessThanOrEqual(last);
    expect(last).toBeLessThan(ranges[index + 1]?.[0] ?? Infinity);
  });

  const { members, listings, journeys, posts, comments, schedules, notifications, vouchers } = createSeed();
  const idLists = [
    members.map((one) => one.id_user),
    members.map((one) => one.email),
    listings.map((one) => one.id_ads),
    [...journeys, ...posts].map((one) => one.id_journey),
    posts.map((one) => one.id_timeline),
    comments.map((one) => one.id_comment),
    schedules.map((one) => one.id_schedule),
    notifications.map((one) => one.id_notif),
    vouchers.map((one) => one.id_voucher_code),
  ];
  for (const ids of idLists) expect(ids.filter((id, index) => ids.indexOf(id) !== index)).toEqual([]);
});
