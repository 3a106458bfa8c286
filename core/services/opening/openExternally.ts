import { ErrorReporter } from '@/core/platform/errorReporter';
import { openInSystemBrowser } from '@/core/platform/systemBrowser';
import { toWebUrl } from '@/core/util/isWebUrl';

/**
 * Opens a web page outside the app. Resolves with false if that fails. Use this function for every external page. It only
 * opens http and https addresses, so it ignores scripts and links to other apps.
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
