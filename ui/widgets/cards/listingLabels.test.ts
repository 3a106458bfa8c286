import { readAdRecord } from '@/core/api/records/adRecord';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';

import { daysLeftLabel, endedLabel, professionLabels, recordingLabel, seatsLabel } from './listingLabels';

test.each([
  [{ available_seats: '0', status: 'active' }, 'Full Booked', ''],
  [{ available_seats: 1, status: 'active' }, '1 kursi lagi', ''],
  [{ available_seats: '10', status: 'active' }, '10 kursi lagi', ''],
  [{ available_seats: 11, status: 'active' }, '10+ kursi lagi', ''],
  [{ status: 'active' }, '', ''],
  [{ available_seats: 11, status: 'expired' }, '', 'Podcast Tersedia'],
])('a session with %j has the labels "%s" and "%s"', (fields, seats, recording) => {
  const session = readAdRecord(fields);
  expect([seatsLabel(session), recordingLabel(session)]).toEqual([seats, recording]);
});

test.each([
  [{ category: 'submission', day_left: '0', status: 'active' }, 'Hari Terakhir', ''],
  [{ category: 'submission', day_left: 5, status: 'active' }, '5 hari lagi', ''],
  [{ category: 'submission', day_left: 0, status: 'expired' }, '', 'Telah Berakhir'],
  [{ category: 'submission', day_left: -2, status: 'active' }, '', ''],
  [{ category: 'submission', status: 'active' }, '', ''],
  [{ category: 'event', day_left: 0, status: 'active' }, 'Events', ''],
  [{ category: 'event', day_left: -1, status: 'expired' }, 'Events', 'Telah Berakhir'],
])('an event or audition with %j has the labels "%s" and "%s"', (fields, days, ended) => {
  const listing = readAdRecord(fields);
  expect([daysLeftLabel(listing), endedLabel(listing)]).toEqual([days, ended]);
});

test('a project shows at most three labels for its professions', () => {
  const professions = ['A', 'B', 'C', 'D', 'E'].map((name) => ({ name, notes: '' }));
  const labels = [5, 4, 3, 1, 0].map((count) => professionLabels(professions.slice(0, count)).join());
  expect(labels).toEqual(['A,B,More', 'A,B,More', 'A,B,C', 'A', '']);
  expect(professionLabels(undefined)).toEqual([]);
});

test('names up to two speakers, and calls more of them "multiple speakers"', () => {
  const speakers = ['Ana', 'Budi', 'Citra'].map((title) => ({ title }));
  const lines = [0, 1, 2, 3].map((count) => speakerDisplayName(speakers.slice(0, count)));
  expect([speakerDisplayName(), ...lines]).toEqual(['', '', 'Ana', 'Ana and Budi', 'multiple speakers']);
});
