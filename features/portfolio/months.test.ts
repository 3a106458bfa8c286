import { endingIn, NO_MONTHS, startingIn, withCurrent } from './months';

beforeAll(() => jest.useFakeTimers({ now: new Date('2026-05-20T09:00:00') }));
afterAll(() => jest.useRealTimers());

test.each([
  ['12/2025', '12/2025'],
  ['05/2026', '05/2026'],
  ['06/2026', '05/2026'],
  ['', ''],
])('ticking "current role" with the start month "%s" results in the start month "%s"', (startDate, expected) => {
  expect(withCurrent({ ...NO_MONTHS, startDate })).toMatchObject({ startDate: expected, endDate: 'Present', maxStartDate: '05/2026' });
});

test('the start and end month limit each other, and selecting an end month unticks "current role"', () => {
  const begun = startingIn(NO_MONTHS, '03/2024');
  expect(begun).toMatchObject({ startDate: '03/2024', minEndDate: '03/2024' });
  const ended = endingIn(withCurrent(begun), '07/2025');
  expect(ended).toMatchObject({ endDate: '07/2025', maxStartDate: '07/2025', isCurrentlyHere: false });
  expect(withCurrent(withCurrent(ended))).toMatchObject({ endDate: '', maxStartDate: undefined, isCurrentlyHere: false });
});
