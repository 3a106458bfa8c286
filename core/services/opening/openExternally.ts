import { ErrorReporter } from '@/core/platform/errorReporter';
import { openInSystemBrowser } from '@/core/platform/systemBrowser';
import { toWebUrl } from '@/core/util/isWebUrl';

/**
 * Opens an address outside the app; tells whether that worked. Every outside address goes through here: one that is
 * neither http nor https (a script, another app's scheme) stays closed.
 */
export async function openExternally(url: string | null | undefined): Promise<boolean> {
  const allowed = toWebUrl(url);
  if (!allowed) return false;
  try {
    await openInSystemBrowser(allowed);
    return true;
  } catch (failure) {
    ErrorReporter.notify(failure);
    return false;
  }
}
