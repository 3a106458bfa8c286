import { withEndMonth, NO_MONTHS, withStartMonth, toggleCurrentRole } from './months';

beforeAll(() => jest.useFakeTimers({ now: new Date('2026-05-20T09:00:00') }));
afterAll(() => jest.useRealTimers());

test.each([
  ['12/2025', '12/2025'],
  ['05/2026', '05/2026'],
  ['06/2026', '05/2026'],
  ['', ''],
])('ticking "current role" with the start month "%s" results in the start month "%s"', (startDate, expected) => {
  expect(toggleCurrentRole({ ...NO_MONTHS, startDate })).toMatchObject({
    startDate: expected,
    endDate: 'Present',
    maxStartDate: '05/2026',
  });
});

test('the start and end month limit each other, and selecting an end month unticks "current role"', () => {
  const started = withStartMonth(NO_MONTHS, '03/2024');
  expect(started).toMatchObject({ startDate: '03/2024', minEndDate: '03/2024' });
  const ended = withEndMonth(toggleCurrentRole(started), '07/2025');
  expect(ended).toMatchObject({ endDate: '07/2025', maxStartDate: '07/2025', isCurrentlyHere: false });
  expect(toggleCurrentRole(toggleCurrentRole(ended))).toMatchObject({
    endDate: '',
    maxStartDate: undefined,
    isCurrentlyHere: false,
  });
});
