import { NavigationService } from '@/core/services/navigationService';
import { openOutside } from '@/core/services/openOutside';
import type { RouteParams } from '@/core/services/routeParams';

import { isExternalUrl } from './isExternalUrl';
import { isWebAddress } from './isWebAddress';

type BrowserParams = NonNullable<RouteParams['BrowserScreenNoTab']> & { readonly url?: unknown };

/** Opens a web page above the screen in front; some only open outside the app. Anything else than a web page stays closed. */
export function NavigateToInternalBrowser(parameters: BrowserParams): void {
  const { url } = parameters;
  if (!isWebAddress(url)) return;
  if (isExternalUrl(url)) void openOutside(url);
  else NavigationService.push('BrowserScreenNoTab', parameters);
}

export const NavigateToInternalBrowserNoTab = NavigateToInternalBrowser;
