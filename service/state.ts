import type { Fields, Id } from '@/core/util/read';

import { awardMissionPoints } from './missions';
import { createSeed } from './seed/allSeeds';
import type { Listing } from './seed/listing';
import type { Member } from './seed/member';
import type { Follow } from './seed/members';
import type { Notification } from './seed/notifications';
import type { Journey, Schedule } from './seed/portfolio';
import type { Gift, Points } from './seed/rewards';
import type { Comment, Post } from './seed/timeline';
import type { Voucher } from './seed/vouchers';

export type { Comment, Follow, Journey, Listing, Member, Notification, Post, Schedule };

/**
 * A placeholder for the service's address in all saved URLs. In each response, `withOrigin` replaces it with the address to
 * which the request was sent.
 */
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

/** An entry in the log of what members do in the app, for example that a member has opened an artist's profile. */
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
  /** The id of the live session or the artist page that the member pays for. Empty if the order is only for a membership. */
  id_ads: Id;
  /** True if the order extends the current membership. The ordered months are then added to the current end date. */
  renews: boolean;
  item_name: string;
  price: number;
  created_at: string;
  status: string;
}

/** A group chat in the data of the web API. The chat service has its own record of the room and its messages. */
export interface Group {
  id_group: Id;
  name: string;
  picture: string;
  created_by: Id;
  created_at: string;
  /** Maps the id of each member to the role: "admin" or "member". */
  users: Map<Id, string>;
}

type Emit = (channel: string, event: string, data: unknown) => void;

/** All data of the service. The handlers read it and change it directly. */
export interface State {
  members: Member[];
  follows: Follow[];
  listings: Listing[];
  journeys: Journey[];
  schedules: Schedule[];
  posts: Post[];
  comments: Comment[];
  /** The ids of the members who like something. The key is the kind and the id of the liked content: `id_timeline:9001`. */
  likes: Map<string, Set<Id>>;
  notifications: Notification[];
  registrations: Registration[];
  logs: Log[];
  orders: Order[];
  vouchers: Voucher[];
  /** The points of each member, by the member's id. */
  points: Map<Id, Points>;
  /** The items in the gift boxes of all members. */
  gifts: Gift[];
  /** The star rewards that members have claimed. Each entry is the member's id and the name of the reward: `812:vl_play`. */
  claims: Set<string>;
  /** The completed missions for which members have already received their points. */
  paidMissions: Set<string>;
  /** The end dates of the points programme, its missions and its rewards are counted from this date. */
  startedAt: Date;
  groups: Group[];
  feedback: Fields[];
  /** The URLs of uploaded song files, by id. A new song in a portfolio refers to such an id. */
  songFiles: Map<Id, string>;
  /** The files that members have uploaded, by path. */
  uploads: Map<string, Upload>;
  emit: Emit;
  /** Returns a new id, which is unique among the records of all kinds. */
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
  // The seeded points already include the points for all missions that are complete at the start. So mark these missions as
  // paid, and ignore their points.
  for (const member of state.members) awardMissionPoints(state, member);
  return state;
}
