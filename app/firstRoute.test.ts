import { firstRoute } from './firstRoute';

const cases: [step: string | number | undefined, emailStatus: string, lastSkipped: string | null, route: string | null][] = [
  [undefined, 'verified', null, null],
  ['finish', 'waiting', null, null],
  ['', 'waiting', null, null],
  // Nothing skipped counts as step 0, which a member at 0 has left behind.
  [0, 'waiting', null, 'RegisterLocationJobScreen'],
  ['1', 'waiting', null, 'RegisterLocationJobScreen'],
  ['2', 'verified', null, 'RegisterPhotoScreen'],
  [3, 'verified', null, 'RegisterGenreScreen'],
  ['4', 'waiting', null, 'RegisterVerificationScreen'],
  ['4', 'verified', null, null],
  ['2', 'waiting', '3', 'RegisterVerificationScreen'],
  ['3', 'waiting', '2', 'RegisterGenreScreen'],
  ['4', 'waiting', '4', null],
  ['2', 'waiting', 'finish', null],
];

test.each(cases)('step %p, e-mail %p, skipped %p: %p', (registration_step, email_status, lastSkipped, route) => {
  expect(firstRoute({ registration_step, email_status } as Parameters<typeof firstRoute>[0], lastSkipped)).toBe(route);
});
