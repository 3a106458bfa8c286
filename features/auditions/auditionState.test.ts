import { readAdRecord } from '@/core/api/records/adRecord';

import { canRegister, cardBadge, cardLine, registrationLine, statusLine } from './auditionState';

const NOW = '2027-03-10T10:00:00';

beforeAll(() => jest.useFakeTimers({ now: new Date(NOW) }));
afterAll(() => jest.useRealTimers());

const audition = (day_left: unknown, end: string, category = 'submission') =>
  readAdRecord({
    id_ads: 1,
    category,
    day_left,
    additional_data: JSON.stringify({
      date: { start: '2027-03-01', end },
      location: { name: 'Bandung' },
      benefit: ['tampil di panggung'],
    }),
  });

const CLOSED = { canRegister: false };

test.each([
  [
    'an audition that ends in 7 days',
    audition('7', '2027-03-17'),
    { badge: '7 hari lagi', status: '7 hari lagi ∙ Bandung', form: '7 hari lagi  ·  Bandung' },
  ],
  [
    'an audition that ends in 8 days',
    audition(8, '2027-03-18'),
    { badge: '', status: '8 hari lagi ∙ Bandung', form: '8 hari lagi  ·  Bandung' },
  ],
  [
    'an audition on its last day',
    audition(0, '2027-03-10'),
    { badge: 'Hari Terakhir', status: 'Hari terakhir', form: 'Hari Terakhir  ·  Bandung' },
  ],
  [
    'an audition that has ended although `day_left` is still 0',
    audition(0, '2027-03-08'),
    { ...CLOSED, badge: '', status: 'Telah Berakhir', form: 'Telah Berakhir  ·  Bandung' },
  ],
  [
    'an audition that was closed before its end date',
    audition(-1, '2027-03-20'),
    { ...CLOSED, badge: '', status: 'Closed', form: '10 hari lagi  ·  Bandung' },
  ],
  [
    'an audition without `day_left`',
    audition(null, '2027-03-20'),
    { ...CLOSED, badge: '', status: 'Bandung', form: '10 hari lagi  ·  Bandung' },
  ],
  [
    'an audition with an unreadable `day_left`',
    audition('segera', '2027-03-20'),
    { ...CLOSED, badge: '', status: 'Bandung', form: '10 hari lagi  ·  Bandung' },
  ],
  [
    'an audition with an unreadable end date',
    audition(3, 'segera'),
    { badge: '3 hari lagi', status: '3 hari lagi ∙ Bandung', form: 'Bandung' },
  ],
  [
    'a current event',
    audition(0, '2027-03-10', 'event'),
    { badge: 'Events', status: '01 Maret 2027 - 10 Maret 2027', line: '01 Mar 2027 - 10 Mar 2027' },
  ],
  [
    'an event that has ended',
    audition(0, '2027-03-08', 'event'),
    { ...CLOSED, badge: '', status: '01 Maret 2027 - 08 Maret 2027', line: '01 Mar 2027 - 08 Mar 2027' },
  ],
  [
    'an audition with broken data',
    readAdRecord({ day_left: 3, additional_data: '{"date"' }),
    { badge: '3 hari lagi', status: '3 hari lagi', line: '', form: '' },
  ],
])('shows the right texts and button for %s', (_name, ads, expected) => {
  const shown = {
    badge: cardBadge(ads),
    line: cardLine(ads),
    status: statusLine(ads),
    form: registrationLine(ads),
    canRegister: canRegister(ads),
  };
  expect(shown).toMatchObject({ line: 'Tampil di panggung', canRegister: true, ...expected });
});

test('registration stays open until the end of the last day', () => {
  const today = audition(0, '2027-03-10');
  jest.setSystemTime(new Date('2027-03-10T23:59:00'));
  expect(canRegister(today)).toBe(true);
  jest.setSystemTime(new Date('2027-03-11T00:01:00'));
  expect(canRegister(today)).toBe(false);
  jest.setSystemTime(new Date(NOW));
});
