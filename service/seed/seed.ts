import type { State } from '../state';

/** The data that one file adds to the service at its start. It can contain all kinds of records, also members. */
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
