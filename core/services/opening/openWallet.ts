import { AppConfig } from '@/core/platform/appConfig';
import { openInSystemBrowser } from '@/core/platform/systemBrowser';

import { alertMessage } from '../alerts/alertMessage';

/** Android's pages write "intent://pay?id=1#Intent;scheme=gojek;end" for "gojek://pay?id=1". */
function unwrapped(url: string): string {
  const [, rest = '', scheme] = /^intent:(.*)#Intent;(?:.*;)?scheme=([^;]+);/i.exec(url) ?? [];
  return scheme ? `${scheme}:${rest}` : url;
}

/** Hands a payment over to the wallet's own app. Any app that the build doesn't name stays closed. */
export async function openWallet(given: string): Promise<void> {
  const url = unwrapped(given);
  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(url)?.[1]?.toLowerCase();
  const schemes = AppConfig.walletSchemes.toLowerCase().split(',').map((one) => one.trim());
  if (!scheme || !schemes.includes(scheme)) return;
  try {
    await openInSystemBrowser(url);
  } catch {
    // The phone doesn't have it. The address is worth money: it goes into no report.
    alertMessage();
  }
}
