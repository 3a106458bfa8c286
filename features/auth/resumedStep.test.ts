import { resumedStep } from './resumedStep';

test.each([
  ['1', '3.0', 'waiting', true, 2],
  ['1', '3.0', 'waiting', false, 3],
  ['2', '3.0', 'verified', true, 3],
  ['', '3.0', 'verified', true, 3],
  ['3', '3.0', 'waiting', true, 4],
  ['5', '3', 'verified', false, 6],
  ['7', '3.0', 'verified', true, 8],
  ['5', '2.0', 'verified', true, 3],
  ['1', undefined, 'waiting', true, 3],
])(
  'after step "%s" of version %s, with the e-mail address %s (signed in by e-mail: %s), continues on page %s',
  (registration_step, registration_version, email_status, isByEmail, page) => {
    expect(resumedStep({ registration_step, registration_version, email_status }, isByEmail)).toBe(page);
  },
);
