/*
 * Merges the endpoint tables of the features into one map from method and path to handler. The map
 * is built when the module loads, and findHandler later looks requests up in it. Both sides make
 * their keys with keyOf, so a path is normalized in the same way when it is registered and when it
 * is requested.
 */
import type { Handler, Handlers } from '../api';
import { cleanPath } from '../http/request';

import { artistPage } from './artistPage';
import { auditions } from './auditions';
import { auth } from './auth';
import { chat } from './chat';
import { collaborations } from './collaborations';
import { explore } from './explore';
import { feedback } from './feedback';
import { learn } from './learn';
import { listings } from './listings';
import { logs } from './logs';
import { membership } from './membership';
import { notifications } from './notifications';
import { pickLists } from './pickLists';
import { portfolio } from './portfolio';
import { profile } from './profile';
import { rewards } from './rewards';
import { sessions } from './sessions';
import { settings } from './settings';
import { timeline } from './timeline';
import { vouchers } from './vouchers';

/**
 * Endpoints are reachable through findHandler only if their table is in this list. If two tables
 * had the same key, the later one would win.
 */
const handlersOfFeatures: Handlers[] = [
  artistPage,
  auditions,
  auth,
  chat,
  collaborations,
  explore,
  feedback,
  learn,
  listings,
  logs,
  membership,
  notifications,
  pickLists,
  portfolio,
  profile,
  rewards,
  sessions,
  settings,
  timeline,
  vouchers,
];

const keyOf = (method: string, path: string): string => `${method} ${cleanPath(path).toLowerCase()}`;

const handlers = new Map<string, Handler>(
  handlersOfFeatures.flatMap((ofFeature) =>
    Object.entries(ofFeature).map(([name, handler]): [string, Handler] => {
      // A name such as 'GET v1/ads' holds the method and the path, separated by one space.
      const [method = '', path = ''] = name.split(' ');
      return [keyOf(method, path), handler];
    }),
  ),
);

/** Finds the handler of a request. Ignores upper and lower case, and extra slashes in the path. */
export const findHandler = (method: string, path: string): Handler | undefined => handlers.get(keyOf(method, path));
