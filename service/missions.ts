import type { Id } from '@/core/util/read';

import { dateText } from './seed/dates';
import { MISSIONS } from './seed/rewards';
import type { Member, State } from './state';

type Mission = (typeof MISSIONS)[number];

const isToday = (created_at: string): boolean => dateText(new Date(created_at)) === dateText();

/** Returns how often a member has done the action that the mission counts. */
function progress(state: State, { id_user: id, about_me, invited }: Member, counts: Mission['counts']): number {
  const worksOf = (type: string) =>
    state.journeys.filter((one) => one.id_user === id && one.type === type && !one.deleted_at).length;
  switch (counts) {
    case 'posts':
      return state.posts.filter((one) => one.id_user === id && isToday(one.created_at)).length;
    case 'comments':
      return state.comments.filter((one) => one.id_user === id && isToday(one.created_at)).length;
    case 'likes':
      return [...state.likes.values()].filter((fans) => fans.has(id)).length;
    case 'follows':
      return state.follows.filter((one) => one.followed_by === id).length;
    case 'songs':
      return worksOf('song');
    case 'videos':
      return worksOf('video');
    case 'bio':
      return about_me ? 1 : 0;
    case 'invited':
      return invited.length;
  }
}

export const serializeMission = (state: State, member: Member | undefined, { counts, ...mission }: Mission) => ({
  ...mission,
  completed_quantity: member ? Math.min(mission.quantity, progress(state, member, counts)) : 0,
  label_type: 'selesai',
});

/**
 * Returns the key under which a completed mission is saved. Missions that count posts or comments begin again every day, so
 * their key contains the date.
 */
const keyOf = ({ id_mission, counts }: Mission, id: Id): string =>
  [id_mission, id, ...(counts === 'posts' || counts === 'comments' ? [dateText()] : [])].join(':');

/**
 * Returns the points for all missions that the member has completed since the last call, and marks these missions as paid.
 * Members get the points of a mission only once, or once a day if the mission begins again every day.
 */
export function awardMissionPoints(state: State, member: Member): number {
  return MISSIONS.reduce((sum, mission) => {
    const key = keyOf(mission, member.id_user);
    if (state.paidMissions.has(key) || progress(state, member, mission.counts) < mission.quantity) return sum;
    state.paidMissions.add(key);
    return sum + mission.total_point;
  }, 0);
}
