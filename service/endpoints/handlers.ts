import type { Handler, Handlers } from '../api';
import { cleanPath } from '../http/request';

import { accounts } from './accounts';
import { artistPages } from './artistPages';
import { auditions } from './auditions';
import { collaborations } from './collaborations';
import { learning } from './learning';
import { listings } from './listings';
import { logs } from './logs';
import { members } from './members';
import { membership } from './membership';
import { messaging } from './messaging';
import { news } from './news';
import { notifications } from './notifications';
import { pickLists } from './pickLists';
import { portfolio } from './portfolio';
import { projects } from './projects';
import { rewards } from './rewards';
import { schedule } from './schedule';
import { search } from './search';
import { sessions } from './sessions';
import { settings } from './settings';
import { timeline } from './timeline';
import { venues } from './venues';
import { vouchers } from './vouchers';

const families: Handlers[] = [
  accounts,
  artistPages,
  auditions,
  collaborations,
  learning,
  listings,
  logs,
  members,
  membership,
  messaging,
  news,
  notifications,
  pickLists,
  portfolio,
  projects,
  rewards,
  schedule,
  search,
  sessions,
  settings,
  timeline,
  venues,
  vouchers,
];

const keyOf = (method: string, path: string): string => `${method} ${cleanPath(path).toLowerCase()}`;

const handlers = new Map<string, Handler>(
  families.flatMap((family) =>
    Object.entries(family).map(([name, handler]): [string, Handler] => {
      const [method = '', path = ''] = name.split(' ');
      return [keyOf(method, path), handler];
    }),
  ),
);

/** Finds the handler of a request. Ignores upper and lower case, and extra slashes in the path. */
export const findHandler = (method: string, path: string): Handler | undefined => handlers.get(keyOf(method, path));
