import { openInSystemBrowser } from '@/core/platform/systemBrowser';

import { openMail } from './openMail';

jest.mock('@/core/platform/systemBrowser');

test.each([
  ['A&R@label.co.id', [['mailto:A%26R@label.co.id']]],
  ['a@b.id?subject=x&bcc=c@d.id', []],
])('an e-mail to %s opens %j', async (address, opened) => {
  jest.mocked(openInSystemBrowser).mockClear();
  await openMail(address);
  expect(jest.mocked(openInSystemBrowser).mock.calls).toEqual(opened);
});
