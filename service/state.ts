import type { Fields, Id } from '@/core/util/read';

import { seedMembers } from './seed/members';
import type { Follow, Member } from './seed/members';

export type { Follow, Member };

/** Stands for the service's own origin in everything kept; each answer puts in the one it was asked under. */
export const BASE = 'http://velumo.service';

export interface Upload {
  type: string;
  data: Buffer;
}

export type Emit = (channel: string, event: string, data: unknown) => void;

/** All that the service knows. Handlers read and change it in place. */
export interface State {
  members: Member[];
  follows: Follow[];
  posts: { id_user: Id }[];
  feedback: Fields[];
  /** What members sent, by its path. */
  uploads: Map<string, Upload>;
  emit: Emit;
  /** Ids never come twice, whatever they are for. */
  nextId: () => Id;
}

export function createState(emit: Emit): State {
  let lastId = 100000;
  const nextId = (): Id => String((lastId += 1));
  return { ...seedMembers(), posts: [], feedback: [], uploads: new Map(), emit, nextId };
}
