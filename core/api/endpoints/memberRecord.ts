import { get } from '../endpoint';
import { readUserRecord } from '../records/userRecord';
import type { UserRecord } from '../records/userRecord';

import type { UserParams, Page } from './parameters';

/**
 * Loads the record of a member. This endpoint isn't in `profile.ts`, because the app needs it at the start. `profile.ts` is
 * loaded later, together with the screens that use it.
 */
export const getProfileDetail = get<UserParams & Page & { show?: 'all' }, UserRecord>('/v1/users', readUserRecord);
