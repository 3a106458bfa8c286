import { openInSystemBrowser } from '@/core/platform/outside';
import { isWebAddress } from '@/core/util/isWebAddress';

import { ErrorReporter } from './errorReporter';

/**
 * Opens an address outside the app; tells whether that worked. Every outside address goes through here: one that is
 * neither http nor https (a script, another app's scheme) stays closed.
 */
export async function openOutside(address: string): Promise<boolean> {
  if (!isWebAddress(address)) return false;
  try {
    await openInSystemBrowser(address.trim());
    return true;
  } catch (failure) {
    ErrorReporter.notify(failure);
    return false;
  }
}
