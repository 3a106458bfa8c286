import type { AdRecord } from '@/core/api/records/adRecord';
import { readId, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';

/** The tabs that are shown in addition to "Announcement". */
interface AvailableTabs {
  collaboration?: boolean;
  submission?: boolean;
  band?: boolean;
  event?: boolean;
}

interface ListingBrowserParams {
  /** The category whose tab is open at first. */
  category?: string;
  /** By default, all tabs are shown. */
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
  // Links can't set `status`. Otherwise, a link could show the confirmation of a booking that doesn't exist.
  VenueBookingResultScreen: {},
  AdsScreenNoTab: { category: readText },
};
