import { createHmac, randomBytes } from 'node:crypto';

import type { Id } from '@/core/util/read';

const SECRET = randomBytes(32);

/** Returns the member's password for the simulated chat service. Each start of the local service creates new passwords. */
export const chatKeyOf = (id: Id): string => createHmac('sha256', SECRET).update(id).digest('hex').slice(0, 32);
