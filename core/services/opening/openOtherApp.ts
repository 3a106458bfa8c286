import { AppConfig } from '@/core/platform/appConfig';
import { openInSystemBrowser } from '@/core/platform/systemBrowser';

import { alertMessage } from '../alerts/alertMessage';

/**
 * Converts "intent://pay?id=1#Intent;scheme=gojek;end" to "gojek://pay?id=1". On Android, web pages use "intent:" URLs to open
 * another app.
 */
function unwrapIntent(url: string): string {
  const [, rest = '', scheme] = /^intent:(.*)#Intent;(?:.*;)?scheme=([^;]+);/i.exec(url) ?? [];
  return scheme ? `${scheme}:${rest}` : url;
}

/** Opens another app for a web page that is shown inside this app, but only if the URL has one of these schemes. */
async function openOtherApp(pageUrl: string, schemes: readonly string[]): Promise<void> {
  const url = unwrapIntent(pageUrl);
  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(url)?.[1]?.toLowerCase();
  if (!scheme || !schemes.includes(scheme)) return;
  try {
    await openInSystemBrowser(url);
  } catch {
    // The other app isn't installed. Don't report the error, because it contains the URL, for example of a payment.
    alertMessage();
  }
}

/**
 * Opens a payment in the app of a wallet, such as GoPay. Ignores all URLs except https links and those with a scheme in
 * `AppConfig.walletSchemes`.
 */
export function openWallet(pageUrl: string): Promise<void> {
  const schemes = AppConfig.walletSchemes.toLowerCase().split(',');
  return openOtherApp(pageUrl, ['https', ...schemes.map((scheme) => scheme.trim())]);
}

/** Opens a WhatsApp chat, a phone number or an e-mail address. */
export const openContact = (pageUrl: string): Promise<void> => openOtherApp(pageUrl, ['whatsapp', 'tel', 'mailto']);
