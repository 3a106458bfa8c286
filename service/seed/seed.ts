import type { State } from '../state';

/** What one file puts into the world at the start: records of any kind, members of its own among them. */
export type Seed = Partial<
  Pick<
    State,
    | 'members'
    | 'follows'
    | 'journeys'
    | 'schedules'
    | 'posts'
    | 'comments'
    | 'likes'
    | 'listings'
    | 'registrations'
    | 'logs'
    | 'notifications'
    | 'orders'
    | 'vouchers'
    | 'points'
    | 'gifts'
    | 'feedback'
  >
>;
