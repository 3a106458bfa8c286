import { openInSystemBrowser } from '@/core/platform/outside';

import { openWallet } from './openWallet';

jest.mock('@/core/platform/outside', () => ({ openInSystemBrowser: jest.fn(async () => undefined) }));
jest.mock('../appConfig', () => ({ AppConfig: { walletSchemes: 'gojek, ShopeeID' } }));

test.each([
  ['a wallet of the build', 'gojek://gopay/merchanttransfer?tref=1', true],
  ['one that is written otherwise', 'SHOPEEID://main', true],
  ['another app', 'whatsapp://send?text=halo', false],
  ['a script', 'javascript:alert(1)', false],
  ['no address', 'gojek', false],
])('%s', async (_, address, isOpened) => {
  jest.mocked(openInSystemBrowser).mockClear();
  await openWallet(address);
  expect(jest.mocked(openInSystemBrowser).mock.calls).toEqual(isOpened ? [[address]] : []);
});
