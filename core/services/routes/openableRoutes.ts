import type { SharedRouteParams, ShellRouteParams } from '../routeParams';

import { auditionLinks } from './auditionRoutes';
import { sharedAuthLinks } from './authRoutes';
import { collaborationLinks } from './collaborationRoutes';
import { exploreLinks } from './exploreRoutes';
import { learningLinks } from './learningRoutes';
import type { LinkParameters } from './linkParameters';
import { listingLinks } from './listingRoutes';
import { membershipLinks } from './membershipRoutes';
import { messagingLinks } from './messagingRoutes';
import { portfolioLinks } from './portfolioRoutes';
import { profileLinks } from './profileRoutes';
import { rewardLinks } from './rewardRoutes';
import { timelineLinks } from './timelineRoutes';
import { widgetLinks } from './widgetRoutes';

/** All routes that a link, a notification or a banner can open, with the parameters that it can set. */
export const openableRoutes: LinkParameters<SharedRouteParams & Pick<ShellRouteParams, 'ExploreScreen'>> = {
  ...widgetLinks,
  ...sharedAuthLinks,
  ...timelineLinks,
  ...profileLinks,
  ...portfolioLinks,
  ...exploreLinks,
  ...messagingLinks,
  ...membershipLinks,
  ...listingLinks,
  ...auditionLinks,
  ...collaborationLinks,
  ...learningLinks,
  ...rewardLinks,
  ExploreScreen: {},
};
