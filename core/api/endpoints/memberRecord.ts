import { get } from '../endpoint';
import { readUserRecord } from '../records/userRecord';
import type { UserRecord } from '../records/userRecord';

import type { UserParams, Page } from './parameters';

/**
 * This endpoint has its own file because the app needs it at the start. The other endpoints for members are loaded later,
 * together with the screens.
 */
export const getProfileDetail = get<UserParams & Page & { show?: 'all' }, UserRecord>('/v1/users', readUserRecord);
