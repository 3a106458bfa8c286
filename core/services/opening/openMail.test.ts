import { alert } from '@/core/platform/alert';
import { openInSystemBrowser } from '@/core/platform/systemBrowser';

import { openMail } from './openMail';

jest.mock('@/core/platform/alert');
jest.mock('@/core/platform/systemBrowser');

test.each([
  ['A&R@label.co.id', [['mailto:A%26R@label.co.id']]],
  ['a@b.id?subject=x&bcc=c@d.id', []],
])('an e-mail to %s opens %j', async (address, opened) => {
  jest.mocked(openInSystemBrowser).mockClear();
  await openMail(address);
  expect(jest.mocked(openInSystemBrowser).mock.calls).toEqual(opened);
});

test('a member without a mail app sees why no e-mail opens', async () => {
  jest.mocked(openInSystemBrowser).mockRejectedValueOnce(new Error('No activity found'));
  await openMail('halo@orkes.id');
  expect(jest.mocked(alert).mock.lastCall?.[1]).toContain('halo@orkes.id');
});
