import { openInSystemBrowser } from '@/core/platform/outside';

import { alertMessage } from '../alerts/alertMessage';
import { AppConfig } from '../appConfig';

/** Hands a payment over to the wallet's own app. Any app that the build doesn't name stays closed. */
export async function openWallet(address: string): Promise<void> {
  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(address)?.[1]?.toLowerCase();
  const schemes = AppConfig.walletSchemes.toLowerCase().split(',').map((one) => one.trim());
  if (!scheme || !schemes.includes(scheme)) return;
  try {
    await openInSystemBrowser(address);
  } catch {
    // The phone doesn't have it. The address is worth money: it goes into no report.
    alertMessage();
  }
}
