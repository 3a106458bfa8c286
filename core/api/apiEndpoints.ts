import * as artistPage from './endpoints/artistPage';
import * as auditions from './endpoints/auditions';
import * as auth from './endpoints/auth';
import * as chat from './endpoints/chat';
import * as collaborations from './endpoints/collaborations';
import * as explore from './endpoints/explore';
import * as feedback from './endpoints/feedback';
import * as learn from './endpoints/learn';
import * as listings from './endpoints/listings';
import * as logs from './endpoints/logs';
import * as membership from './endpoints/membership';
import * as notifications from './endpoints/notifications';
import * as pickLists from './endpoints/pickLists';
import * as portfolio from './endpoints/portfolio';
import * as profile from './endpoints/profile';
import * as rewards from './endpoints/rewards';
import * as sessions from './endpoints/sessions';
import * as settings from './endpoints/settings';
import * as timeline from './endpoints/timeline';
import * as vouchers from './endpoints/vouchers';

/**
 * All endpoints in one object, for the tests of the app and of the local service. Screens import single functions from the
 * files in `endpoints/`.
 */
export const ApiEndpoints = {
  ...artistPage,
  ...auditions,
  ...auth,
  ...chat,
  ...collaborations,
  ...explore,
  ...feedback,
  ...learn,
  ...listings,
  ...logs,
  ...membership,
  ...notifications,
  ...pickLists,
  ...portfolio,
  ...profile,
  ...rewards,
  ...sessions,
  ...settings,
  ...timeline,
  ...vouchers,
};
