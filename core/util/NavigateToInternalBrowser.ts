import { NavigationService } from '@/core/services/navigationService';
import { openOutside } from '@/core/services/openOutside';
import type { RouteParams } from '@/core/services/routeParams';

import { isExternalUrl } from './isExternalUrl';
import { toWebAddress } from './isWebAddress';

type BrowserParams = NonNullable<RouteParams['BrowserScreenNoTab']> & { readonly url?: unknown };

/** Opens a web page above the screen in front; some only open outside the app. Anything else than a web page stays closed. */
export function NavigateToInternalBrowser(parameters: BrowserParams): void {
  const url = toWebAddress(parameters.url);
  if (!url) return;
  if (isExternalUrl(url)) void openOutside(url);
  else NavigationService.push('BrowserScreenNoTab', { ...parameters, url });
}

export const NavigateToInternalBrowserNoTab = NavigateToInternalBrowser;
