import { AppConfig } from '@/core/platform/appConfig';
import { openInSystemBrowser } from '@/core/platform/systemBrowser';

import { alertMessage } from '../alerts/alertMessage';

/**
 * Converts "intent://pay?id=1#Intent;scheme=gojek;end" to "gojek://pay?id=1". On Android, payment pages use "intent:" URLs.
 */
function unwrapIntent(url: string): string {
  const [, rest = '', scheme] = /^intent:(.*)#Intent;(?:.*;)?scheme=([^;]+);/i.exec(url) ?? [];
  return scheme ? `${scheme}:${rest}` : url;
}

/**
 * Opens a payment in the app of a wallet, such as GoPay. Only apps whose URL scheme is in `AppConfig.walletSchemes` are
 * opened.
 */
export async function openWallet(pageUrl: string): Promise<void> {
  const url = unwrapIntent(pageUrl);
  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(url)?.[1]?.toLowerCase();
  const schemes = AppConfig.walletSchemes
    .toLowerCase()
    .split(',')
    .map((one) => one.trim());
  if (!scheme || !schemes.includes(scheme)) return;
  try {
    await openInSystemBrowser(url);
  } catch {
    // The wallet's app isn't installed. Don't report the error, because it contains the URL of the payment.
    alertMessage();
  }
}
