import { get } from '../endpoint';
import { readAdRecords } from '../records/adRecord';
import type { AdRecord } from '../records/adRecord';
import { readExploreContent } from '../records/exploreContent';
import type { ExploreContent } from '../records/exploreContent';

import type { Page } from './parameters';

// These endpoints aren't in `explore.ts`, because the app needs them at the start. `explore.ts` is loaded later, together
// with the screens that use it.

export const getAllAds = get<Page, ExploreContent | undefined>('v2/ads', readExploreContent);

/**
 * Loads the announcements for the explore tab. If there are none, the service refuses the request, and the explore tab keeps
 * the announcements that it already shows. With the option `LIST`, it would remove them.
 */
export const getAnnouncements = get<Page, readonly AdRecord[]>('/v1/ads', readAdRecords, {
  query: { status: 'active', category: 'announcement' },
});
