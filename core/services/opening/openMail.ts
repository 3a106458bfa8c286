import { ErrorReporter } from '@/core/platform/errorReporter';
import { openInSystemBrowser } from '@/core/platform/systemBrowser';

import { alertMessage } from '../alerts/alertMessage';

/** Opens the member's mail app with a new e-mail to `address`. */
export async function openMail(address: string): Promise<void> {
  // Allow exactly one address. A "?" would set other fields of the e-mail, and a "," would add another recipient.
  if (!/^[\w.+&-]+@[\w.-]+$/.test(address)) return;
  try {
    await openInSystemBrowser(`mailto:${address.replaceAll('&', '%26')}`);
  } catch (failure) {
    // The phone has no mail app.
    ErrorReporter.notify(failure);
    alertMessage('Belum ada aplikasi email', `Pasang aplikasi email di ponselmu untuk menulis ke ${address}.`);
  }
}
