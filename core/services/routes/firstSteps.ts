import type { SharedRoute } from '../routeParams';

type Steps = { readonly [K in SharedRoute | 'ExploreScreen']?: SharedRoute };

/** Steps that live on what the ones before them have gathered. A link can't bring that, and opens the first one. */
export const FIRST_STEPS: Steps = {
  CreateArtistPage2: 'PromoteBandScreen',
  CreateArtistPage3: 'PromoteBandScreen',
  CreateSessionSpeakerForm: 'CreateSessionContentForm',
};

export const FIRST_STEPS_OF_PURCHASES: Steps = {
  PromoteUser4: 'PromoteUser1',
  CreateArtistPage4: 'PromoteBandScreen',
  CreateArtistPage5: 'PromoteBandScreen',
};
