import { ErrorReporter } from '@/core/platform/errorReporter';
import { openInSystemBrowser } from '@/core/platform/systemBrowser';

/** Starts a letter to the address in the member's mail app. */
export async function openMail(address: string): Promise<void> {
  // Nothing but one address: "?" would begin fields of the letter, and "," another reader.
  if (!/^[\w.+&-]+@[\w.-]+$/.test(address)) return;
  try {
    await openInSystemBrowser(`mailto:${address.replaceAll('&', '%26')}`);
  } catch (failure) {
    // A phone without a mail app.
    ErrorReporter.notify(failure);
  }
}
