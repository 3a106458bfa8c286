import type { Id } from '@/core/util/read';

import { get } from '../endpoint';
import { readUserRecord } from '../records/userRecord';

export const getProfileDetail = get<{ id_user: Id; show?: 'all' }, ReturnType<typeof readUserRecord>>('/v1/users', readUserRecord);
