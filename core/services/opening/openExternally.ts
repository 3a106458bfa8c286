import { ErrorReporter } from '@/core/platform/errorReporter';
import { openInSystemBrowser } from '@/core/platform/systemBrowser';
import { toWebUrl } from '@/core/util/isWebUrl';

/**
 * Opens a web page outside the app. Resolves with false if that fails. Use this function for every external page, because it
 * only opens http and https addresses. Other addresses could run a script or open another app.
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
