import { readText } from '@/core/util/read';

import type { ServiceRequest } from '../http/request';
import type { State } from '../state';

import { businessPage } from './business';
import { externalPage } from './externalSites';
import { identityPage } from './identity';
import type { Page } from './page';
import { paymentPage } from './payment';
import { videoPage } from './video';

/**
 * Returns a simulated web page, for example of the payment provider. Returns `undefined` if the URL belongs to none of these
 * pages.
 */
export function findPage(request: ServiceRequest, state: State): Page | undefined {
  const { path, query } = request;
  if (path === '/outside') return externalPage(readText(query.url), state);
  if (path.startsWith('/embed/')) return videoPage(path.slice('/embed/'.length));
  if (path.startsWith('/identity/')) return identityPage(path.slice('/identity/'.length), state);
  if (path === '/business') return businessPage();
  return paymentPage(request, state);
}
