import * as accounts from './endpoints/accounts';
import * as auditions from './endpoints/auditions';
import * as collaborations from './endpoints/collaborations';
import * as learning from './endpoints/learning';
import * as listings from './endpoints/listings';
import * as logs from './endpoints/logs';
import * as members from './endpoints/members';
import * as membership from './endpoints/membership';
import * as messaging from './endpoints/messaging';
import * as notifications from './endpoints/notifications';
import * as pickLists from './endpoints/pickLists';
import * as portfolio from './endpoints/portfolio';
import * as rewards from './endpoints/rewards';
import * as search from './endpoints/search';
import * as settings from './endpoints/settings';
import * as timeline from './endpoints/timeline';

/**
 * All endpoints in one object, for the tests of the app and of the local service. Screens import single functions from the
 * files in `endpoints/`.
 */
export const ApiEndpoints = {
  ...accounts,
  ...pickLists,
  ...members,
  ...portfolio,
  ...timeline,
  ...notifications,
  ...messaging,
  ...listings,
  ...auditions,
  ...collaborations,
  ...learning,
  ...search,
  ...settings,
  ...membership,
  ...rewards,
  ...logs,
};
