import { get } from '../endpoint';
import { readUserRecord } from '../records/userRecord';
import type { UserRecord } from '../records/userRecord';
import type { UserParams, Page } from './parameters';

/** All that the start asks about members: the rest of its family is loaded with the screens. */
export const getProfileDetail = get<UserParams & Page & { show?: 'all' }, UserRecord>('/v1/users', readUserRecord);
