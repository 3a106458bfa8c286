import { isExternalUrl } from '@/core/util/isExternalUrl';
import { toWebUrl } from '@/core/util/isWebUrl';

import { NavigationService } from '../navigationService';
import type { RouteParams } from '../routeParams';

import { openExternally } from './openExternally';

type BrowserParams = NonNullable<RouteParams['BrowserScreenNoTab']> & { readonly url?: unknown };

/**
 * Opens a web page above the current screen. Some pages open outside the app instead. Anything that isn't a web address is
 * ignored.
 */
export function NavigateToInternalBrowser(parameters: BrowserParams): void {
  const url = toWebUrl(parameters.url);
  if (!url) return;
  if (isExternalUrl(url)) void openExternally(url);
  else NavigationService.push('BrowserScreenNoTab', { ...parameters, url });
}

export const NavigateToInternalBrowserNoTab = NavigateToInternalBrowser;
