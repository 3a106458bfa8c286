import { isExternalUrl } from '@/core/util/isExternalUrl';
import { toWebAddress } from '@/core/util/isWebAddress';

import { NavigationService } from '../navigationService';
import type { RouteParams } from '../routeParams';
import { openOutside } from './openOutside';

type BrowserParams = NonNullable<RouteParams['BrowserScreenNoTab']> & { readonly url?: unknown };

/** Opens a web page above the screen in front; some only open outside the app. Anything else than a web page stays closed. */
export function NavigateToInternalBrowser(parameters: BrowserParams): void {
  const url = toWebAddress(parameters.url);
  if (!url) return;
  if (isExternalUrl(url)) void openOutside(url);
  else NavigationService.push('BrowserScreenNoTab', { ...parameters, url });
}

export const NavigateToInternalBrowserNoTab = NavigateToInternalBrowser;
