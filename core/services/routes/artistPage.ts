import type { postPromoteBand } from '@/core/api/endpoints/artistPage';
import type { Journey } from '@/core/api/records/journey';
import type { MemberLocation } from '@/core/api/records/userRecord';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';
import type { Purchase } from './membership';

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

export interface ArtistPageRoutes {
  PromoteBandScreen: undefined;
  CreateArtistPage1: undefined;
  CreateArtistPage2: { artistData?: ArtistPageDraft };
  CreateArtistPage3: { artistData?: ArtistPageDraft };
  CreateArtistPage4: { artistData?: ArtistPage };
  CreateArtistPage5: { artistData?: ArtistPage & Purchase };
}

export const artistPageLinks: LinkParameters<ArtistPageRoutes> = {
  PromoteBandScreen: {},
  CreateArtistPage1: {},
  CreateArtistPage2: {},
  CreateArtistPage3: {},
  CreateArtistPage4: {},
  CreateArtistPage5: {},
};
