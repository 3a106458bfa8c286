import { readAdRecord } from '@/core/api/records/adRecord';

import { redirectsIntoApp } from './redirectsIntoApp';

const link = 'https://tiket.example.com/vokal';

test.each([
  [{ internal_link: 'true', link: '' }, true],
  [{ internal_link: true, link }, true],
  [{ internal_link: 'false', link: '' }, true],
  [{ internal_link: 'false', link }, false],
  [{ internal_link: false, link }, false],
  [{ link }, false],
  [undefined, false],
])('a session with the redirect %j leads into the app: %s', (redirect, expected) => {
  expect(redirectsIntoApp(readAdRecord({ additional_data: { redirect } }))).toBe(expected);
});
