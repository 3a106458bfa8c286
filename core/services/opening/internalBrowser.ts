import { isExternalUrl } from '@/core/util/isExternalUrl';
import { toWebUrl } from '@/core/util/isWebUrl';

import { NavigationService } from '../navigationService';
import type { RouteParams } from '../routeParams';
import { openExternally } from './openExternally';

type BrowserParams = NonNullable<RouteParams['BrowserScreenNoTab']> & { readonly url?: unknown };

/** Opens a web page above the screen in front; some only open outside the app. Anything else than a web page stays closed. */
export function NavigateToInternalBrowser(parameters: BrowserParams): void {
  const url = toWebUrl(parameters.url);
  if (!url) return;
  if (isExternalUrl(url)) void openExternally(url);
  else NavigationService.push('BrowserScreenNoTab', { ...parameters, url });
}

export const NavigateToInternalBrowserNoTab = NavigateToInternalBrowser;
