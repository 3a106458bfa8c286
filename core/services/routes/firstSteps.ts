import type { SharedRoute } from '../routeParams';

/**
 * Maps the later steps of a form to its first step. A later step needs the values that the member has entered before. A link
 * can't contain these values, so it opens the first step.
 */
export const FIRST_STEPS: { readonly [K in SharedRoute | 'ExploreScreen']?: SharedRoute } = {
  CreateArtistPage2: 'PromoteBandScreen',
  CreateArtistPage3: 'PromoteBandScreen',
  CreateArtistPage4: 'PromoteBandScreen',
  CreateArtistPage5: 'PromoteBandScreen',
  CreateSessionSpeakerForm: 'CreateSessionContentForm',
  CreateSubmissionInfoForm: 'CreateSubmissionDetailForm',
  FeedPostTopic: 'FeedPostScreen',
  PromoteCollab2: 'PromoteCollab1',
  PromoteUser4: 'PromoteUser1',
};
