import { createHmac, randomBytes } from 'node:crypto';

import type { Id } from '@/core/util/read';

const SECRET = randomBytes(32);

/** Returns the password with which a member signs in to the hosted chat. It changes at each start of the service. */
export const chatKeyOf = (id: Id): string => createHmac('sha256', SECRET).update(id).digest('hex').slice(0, 32);
