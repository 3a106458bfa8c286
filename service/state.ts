import type { Fields, Id } from '@/core/util/read';

import { awardMissionPoints } from './missions';
import type { Listing } from './seed/listing';
import type { Member } from './seed/member';
import type { Follow } from './seed/members';
import type { Notification } from './seed/notifications';
import type { Journey, Schedule } from './seed/portfolio';
import type { Gift, Points } from './seed/rewards';
import type { Comment, Post } from './seed/timeline';
import type { Voucher } from './seed/vouchers';
import { createSeed } from './seed/allSeeds';

export type { Comment, Follow, Journey, Listing, Member, Notification, Post, Schedule };

/** Stands for the service's own origin in everything kept; each answer puts in the one it was asked under. */
export const BASE = 'http://velumo.service';

interface Upload {
  type: string;
  data: Buffer;
}

export interface Registration {
  id_ads: Id;
  id_user: Id;
  created_at: string;
  form: Fields;
}

/** What members did, as the app reports it. */
export interface Log {
  id_log_activity: Id;
  type: string;
  id_user: Id;
  id_ads: Id;
  value: unknown;
  created_at: string;
}

export interface Order {
  order_id: string;
  kind: 'membership' | 'join_session';
  id_user: Id;
  package_type: string;
  duration: string;
  /** Of the session that it is for, or of the artist page that it puts up. */
  id_ads: Id;
  /** The months follow on those that the member still has. */
  renews: boolean;
  item_name: string;
  price: number;
  created_at: string;
  status: string;
}

/** A group chat as the web API knows it; its room and messages are the chat service's. */
export interface Group {
  id_group: Id;
  name: string;
  picture: string;
  created_by: Id;
  created_at: string;
  /** Member id → role. */
  users: Map<Id, string>;
}

type Emit = (channel: string, event: string, data: unknown) => void;

/** All that the service knows. Handlers read and change it in place. */
export interface State {
  members: Member[];
  follows: Follow[];
  listings: Listing[];
  journeys: Journey[];
  schedules: Schedule[];
  posts: Post[];
  comments: Comment[];
  /** Who likes what, by kind and id: `id_timeline:9001`. */
  likes: Map<string, Set<Id>>;
  notifications: Notification[];
  /** Who answered which listing, with what they filled in. */
  registrations: Registration[];
  logs: Log[];
  orders: Order[];
  vouchers: Voucher[];
  /** The points programme: points, what members hold, and star rewards that were claimed. */
  points: Map<Id, Points>;
  gifts: Gift[];
  claims: Set<string>;
  paidMissions: Set<string>;
  /** The ends of programme, missions and rewards are counted from here. */
  startedAt: Date;
  groups: Group[];
  feedback: Fields[];
  /** Uploaded songs that a portfolio item can take, by their id. */
  songFiles: Map<Id, string>;
  /** What members sent, by its path. */
  uploads: Map<string, Upload>;
  emit: Emit;
  /** Ids never come twice, whatever they are for. */
  nextId: () => Id;
}

export function createState(emit: Emit): State {
  let lastId = 100000;
  const state: State = {
    ...createSeed(),
    claims: new Set(),
    paidMissions: new Set(),
    startedAt: new Date(),
    groups: [],
    songFiles: new Map(),
    uploads: new Map(),
    emit,
    nextId: () => String((lastId += 1)),
  };
  // What is done at the start is in everybody's points.
  for (const member of state.members) awardMissionPoints(state, member);
  return state;
}
