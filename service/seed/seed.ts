import type { State } from '../state';

/** The records that one file of this folder adds to the service's initial data. A file can add several kinds of records. */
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
