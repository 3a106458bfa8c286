import { get } from '../endpoint';
import { readAdRecords } from '../records/adRecord';
import type { AdRecord } from '../records/adRecord';
import { readExploreContent } from '../records/exploreContent';
import type { ExploreContent } from '../records/exploreContent';

import type { Page } from './parameters';

/**
 * These endpoints have their own file because the app needs them at the start. The other endpoints of the feature are loaded
 * later, together with the screens.
 */

export const getAllAds = get<Page, ExploreContent | undefined>('v2/ads', readExploreContent);

/**
 * If the service refuses the request because there are no announcements, the explore tab keeps the earlier ones. Only an
 * accepted, empty list removes them.
 */
export const getAnnouncements = get<Page, readonly AdRecord[]>('/v1/ads', readAdRecords, {
  query: { status: 'active', category: 'announcement' },
  list: 'refused',
});
