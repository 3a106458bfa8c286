import { createHmac, randomBytes } from 'node:crypto';

import type { Id } from '@/core/util/read';

const SECRET = randomBytes(32);

/** What a member signs in to the hosted chat with; it changes with every start of the service. */
export const chatKeyOf = (id: Id): string => createHmac('sha256', SECRET).update(id).digest('hex').slice(0, 32);
