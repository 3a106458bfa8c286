import type { Handler, Handlers } from '../api';
import { cleanPath } from '../http/request';

import { accounts } from './accounts';
import { listings } from './listings';
import { logs } from './logs';
import { members } from './members';
import { membership } from './membership';
import { messaging } from './messaging';
import { notifications } from './notifications';
import { pickLists } from './pickLists';
import { portfolio } from './portfolio';
import { projects } from './projects';
import { rewards } from './rewards';
import { search } from './search';
import { settings } from './settings';
import { timeline } from './timeline';

const families: Handlers[] = [accounts, listings, logs, members, membership, messaging, notifications, pickLists, portfolio,
  projects, rewards, search, settings, timeline];

const keyOf = (method: string, path: string): string => `${method} ${cleanPath(path).toLowerCase()}`;

const handlers = new Map<string, Handler>(
  families.flatMap((family) =>
    Object.entries(family).map(([name, handler]): [string, Handler] => {
      const [method = '', path = ''] = name.split(' ');
      return [keyOf(method, path), handler];
    }),
  ),
);

/** Paths match with or without a leading or final "/", and in any letter case. */
export const findHandler = (method: string, path: string): Handler | undefined => handlers.get(keyOf(method, path));
