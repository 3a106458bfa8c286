import { createHmac, randomBytes } from 'node:crypto';

import type { Id } from '@/core/util/read';

const SECRET = randomBytes(32);

/** Returns the member's key for signing in to the simulated chat service. Each start of the service creates new keys. */
export const chatKeyOf = (id: Id): string => createHmac('sha256', SECRET).update(id).digest('hex').slice(0, 32);
