import type { Handler, Handlers } from '../api';
import { cleanPath } from '../http/request';

import { accounts } from './accounts';
import { members } from './members';
import { notifications } from './notifications';
import { pickLists } from './pickLists';
import { settings } from './settings';
import { timeline } from './timeline';

const families: Handlers[] = [accounts, members, notifications, pickLists, settings, timeline];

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
