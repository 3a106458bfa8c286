import { ErrorReporter } from '@/core/platform/errorReporter';
import { openInSystemBrowser } from '@/core/platform/outside';
import { toWebAddress } from '@/core/util/isWebAddress';

/**
 * Opens an address outside the app; tells whether that worked. Every outside address goes through here: one that is
 * neither http nor https (a script, another app's scheme) stays closed.
 */
export async function openOutside(address: string | null | undefined): Promise<boolean> {
  const allowed = toWebAddress(address);
  if (!allowed) return false;
  try {
    await openInSystemBrowser(allowed);
    return true;
  } catch (failure) {
    ErrorReporter.notify(failure);
    return false;
  }
}
