import { isExternalUrl } from '@/core/util/isExternalUrl';
import { toWebUrl } from '@/core/util/isWebUrl';

import { NavigationService } from '../navigationService';
import type { PushOptions } from '../navigationService';
import type { RouteParams } from '../routeParams';

import { openExternally } from './openExternally';

type BrowserParams = NonNullable<RouteParams['BrowserScreenNoTab']> & { readonly url?: unknown };

/**
 * Opens a web page in the app's browser screen. Sites that don't work there are opened outside the app. If `url` isn't a web
 * address, the browser screen says that there is no such page.
 */
export function NavigateToInternalBrowser(parameters: BrowserParams, options?: PushOptions): void {
  const url = toWebUrl(parameters.url);
  if (url && isExternalUrl(url)) void openExternally(url);
  else if (parameters.url) NavigationService.push('BrowserScreenNoTab', { ...parameters, url }, options);
}
