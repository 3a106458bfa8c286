import { openInSystemBrowser } from '@/core/platform/systemBrowser';

import { openContact, openWallet } from './openOtherApp';

jest.mock('@/core/platform/systemBrowser', () => ({ openInSystemBrowser: jest.fn(async () => undefined) }));
jest.mock('@/core/platform/appConfig', () => ({ AppConfig: { walletSchemes: 'gojek, ShopeeID' } }));

test.each([
  ['opens a wallet that is in the settings', 'gojek://gopay/merchanttransfer?tref=1', 'gojek://gopay/merchanttransfer?tref=1'],
  ['ignores upper and lower case', 'SHOPEEID://main', 'SHOPEEID://main'],
  [
    'converts an Android intent',
    'intent://gopay/pay?a=1&b=2#Intent;scheme=gojek;package=com.gojek.app;end',
    'gojek://gopay/pay?a=1&b=2',
  ],
  [
    'converts an intent with other fields before the scheme',
    'intent://pay#Intent;package=com.shopee.id;scheme=shopeeid;end',
    'shopeeid://pay',
  ],
  [
    'opens the link of a wallet',
    'https://gopay.co.id/app/merchanttransfer?tref=1',
    'https://gopay.co.id/app/merchanttransfer?tref=1',
  ],
  ['ignores an intent for another app', 'intent://send#Intent;scheme=whatsapp;package=com.gojek.app;end', undefined],
  ['ignores an intent without a scheme', 'intent://gojek#Intent;action=android.intent.action.VIEW;end', undefined],
  ['ignores another app', 'whatsapp://send?text=halo', undefined],
  ['ignores a script', 'javascript:alert(1)', undefined],
  ['ignores text that is not a URL', 'gojek', undefined],
])('%s', async (_, url, opened) => {
  jest.mocked(openInSystemBrowser).mockClear();
  await openWallet(url);
  expect(jest.mocked(openInSystemBrowser).mock.calls).toEqual(opened ? [[opened]] : []);
});

test('a web page can open a WhatsApp chat, a phone number and an e-mail address, but no other app', async () => {
  const chat = 'whatsapp://send/?phone=62812';
  const opened = [chat, 'tel:+62812', 'mailto:panitia@orkes.id'];
  jest.mocked(openInSystemBrowser).mockClear();
  for (const url of [...opened, 'gojek://pay', 'https://gopay.co.id/app/pay', 'javascript:alert(1)']) await openContact(url);
  await openContact('intent://send/?phone=62812#Intent;scheme=whatsapp;package=com.whatsapp;end');
  expect(jest.mocked(openInSystemBrowser).mock.calls.flat()).toEqual([...opened, chat]);
});
