import type { postPromoteBand } from '@/core/api/endpoints/listings';
import type { AdRecord } from '@/core/api/records/adRecord';
import type { Journey } from '@/core/api/records/journey';
import type { MemberLocation } from '@/core/api/records/userRecord';
import { readId, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import type { Purchase } from './membership';

/** The optional tabs that are shown. If this parameter isn't set, all tabs are shown. */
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

export interface ArtistSocialLink {
  name: 'youtube' | 'instagram' | 'twitter' | 'facebook';
  username: string;
  link: string;
}

/** An artist page that the member is creating. A field is `undefined` until the member has filled it in. */
export interface ArtistPageDraft {
  /** `artist_picture` and `banner_picture` contain the pictures as Base64. */
  artist_picture?: string;
  banner_picture?: string;
  title?: string;
  genre?: readonly string[];
  members?: readonly { id: Id; name: string; avatar: string }[];
  location?: Pick<MemberLocation, 'id_city' | 'city_name'>;
  phone?: string;
  description?: string;
  social_media?: readonly ArtistSocialLink[];
  songs?: readonly Journey[];
}

/** The artist page in the format that is sent to the service. */
type ArtistPage = Parameters<typeof postPromoteBand>[0];

export interface ListingRoutes {
  AdsDetailScreen: { id_ads?: Id };
  AdsDetailScreenNoTab: { id_ads?: Id };
  AdsScreen: ListingBrowserParams | undefined;
  VenueBookingScreen: { venue?: Pick<AdRecord, 'id_ads' | 'title'> };
  VenueBookingResultScreen: { status?: 'SUCCESS' | 'FAILED' };
  PromoteBandScreen: undefined;
  CreateArtistPage1: undefined;
  CreateArtistPage2: { artistData?: ArtistPageDraft };
  CreateArtistPage3: { artistData?: ArtistPageDraft };
  CreateArtistPage4: { artistData?: ArtistPage };
  CreateArtistPage5: { artistData?: ArtistPage & Purchase };
  AdsScreenNoTab: ListingBrowserParams | undefined;
}

export const listingLinks: LinkParameters<ListingRoutes> = {
  AdsDetailScreen: { id_ads: readId },
  AdsDetailScreenNoTab: { id_ads: readId },
  AdsScreen: { category: readText },
  VenueBookingScreen: {},
  // A link must not be able to confirm a booking that doesn't exist.
  VenueBookingResultScreen: {},
  PromoteBandScreen: {},
  CreateArtistPage1: {},
  CreateArtistPage2: {},
  CreateArtistPage3: {},
  CreateArtistPage4: {},
  CreateArtistPage5: {},
  AdsScreenNoTab: { category: readText },
};
