import type { SharedRouteParams, ShellRouteParams } from '../routeParams';

import { artistPageLinks } from './artistPage';
import { auditionLinks } from './auditions';
import { sharedAuthLinks } from './auth';
import { chatLinks } from './chat';
import { collaborationLinks } from './collaborations';
import { exploreLinks } from './explore';
import { learnLinks } from './learn';
import type { LinkParameters } from './linkParameters';
import { listingLinks } from './listings';
import { membershipLinks } from './membership';
import { notificationLinks } from './notifications';
import { portfolioLinks } from './portfolio';
import { profileLinks } from './profile';
import { rewardLinks } from './rewards';
import { sessionLinks } from './sessions';
import { timelineLinks } from './timeline';
import { voucherLinks } from './vouchers';
import { widgetLinks } from './widgetScreens';

/** All routes that a link, a notification or a banner can open, with the parameters that can be set from outside. */
export const openableRoutes: LinkParameters<SharedRouteParams & Pick<ShellRouteParams, 'ExploreScreen'>> = {
  ...widgetLinks,
  ...sharedAuthLinks,
  ...timelineLinks,
  ...profileLinks,
  ...portfolioLinks,
  ...exploreLinks,
  ...chatLinks,
  ...notificationLinks,
  ...membershipLinks,
  ...listingLinks,
  ...artistPageLinks,
  ...auditionLinks,
  ...collaborationLinks,
  ...learnLinks,
  ...sessionLinks,
  ...rewardLinks,
  ...voucherLinks,
  ExploreScreen: {},
};
