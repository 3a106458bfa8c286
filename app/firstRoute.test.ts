import { firstRoute } from './firstRoute';

const cases: [step: string | number | undefined, emailStatus: string, lastSkipped: string | null, route: string | null][] = [
  [undefined, 'verified', null, null],
  ['finish', 'waiting', null, null],
  ['', 'waiting', null, null],
  // Step 0 creates the account. Every member already has one, so a member at step 0 continues with step 1.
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

test.each(cases)(
  'at step %p, e-mail %p, last skipped step %p: continues with %p',
  (registration_step, email_status, lastSkipped, route) => {
    expect(firstRoute({ registration_step, email_status } as Parameters<typeof firstRoute>[0], lastSkipped)).toBe(route);
  },
);
