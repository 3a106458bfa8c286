import { openInSystemBrowser } from '@/core/platform/systemBrowser';

import { openWallet } from './openWallet';

jest.mock('@/core/platform/systemBrowser', () => ({ openInSystemBrowser: jest.fn(async () => undefined) }));
jest.mock('@/core/platform/appConfig', () => ({ AppConfig: { walletSchemes: 'gojek, ShopeeID' } }));

test.each([
  ['a wallet of the build', 'gojek://gopay/merchanttransfer?tref=1', 'gojek://gopay/merchanttransfer?tref=1'],
  ['one that is written otherwise', 'SHOPEEID://main', 'SHOPEEID://main'],
  ['as Android writes it', 'intent://gopay/pay?a=1&b=2#Intent;scheme=gojek;package=com.gojek.app;end', 'gojek://gopay/pay?a=1&b=2'],
  ['with what it needs first', 'intent://pay#Intent;package=com.shopee.id;scheme=shopeeid;end', 'shopeeid://pay'],
  ['another app behind an intent', 'intent://send#Intent;scheme=whatsapp;package=com.gojek.app;end', undefined],
  ['an intent for whoever takes it', 'intent://gojek#Intent;action=android.intent.action.VIEW;end', undefined],
  ['another app', 'whatsapp://send?text=halo', undefined],
  ['a script', 'javascript:alert(1)', undefined],
  ['no address', 'gojek', undefined],
])('%s', async (_, url, opened) => {
  jest.mocked(openInSystemBrowser).mockClear();
  await openWallet(url);
  expect(jest.mocked(openInSystemBrowser).mock.calls).toEqual(opened ? [[opened]] : []);
});
