import type { AdRecord } from '@/core/api/records/adRecord';
import { readId, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';

/** The tabs that are shown in addition to "Announcement". If this parameter isn't set, all tabs are shown. */
interface AvailableTabs {
  collaboration?: boolean;
  submission?: boolean;
  band?: boolean;
  event?: boolean;
}

interface ListingBrowserParams {
  /** The tab that is shown first. */
  category?: string;
  availableAd?: AvailableTabs;
  /** The profession by which the projects are filtered at first. */
  filters?: { profession_name?: string };
}

export interface ListingRoutes {
  AdsDetailScreen: { id_ads?: Id };
  AdsDetailScreenNoTab: { id_ads?: Id };
  AdsScreen: ListingBrowserParams | undefined;
  VenueBookingScreen: { venue?: Pick<AdRecord, 'id_ads' | 'title'> };
  VenueBookingResultScreen: { status?: 'SUCCESS' | 'FAILED' };
  AdsScreenNoTab: ListingBrowserParams | undefined;
}

export const listingLinks: LinkParameters<ListingRoutes> = {
  AdsDetailScreen: { id_ads: readId },
  AdsDetailScreenNoTab: { id_ads: readId },
  AdsScreen: { category: readText },
  VenueBookingScreen: {},
  // Links can't set `status`. Otherwise, a link could confirm a booking that doesn't exist.
  VenueBookingResultScreen: {},
  AdsScreenNoTab: { category: readText },
};
