import { chatKeyOf } from '../chatKey';
import { interestsNamed } from '../seed/pickLists';
import type { Member, State } from '../state';

import { followersOf, followingOf, locationOf } from './person';

/** Returns the complete record of a member. `withKey` adds their chat key, which must not be sent to other members. */
export function userRecord(state: State, member: Member, withKey = false) {
  const { password: _password, recovery_code: _code, about: _about, invited, interest, ...fields } = member;
  return {
    ...fields,
    company_name: member.company,
    location: locationOf(member),
    interest: interestsNamed(interest),
    total_referral: invited.length,
    total_post: state.posts.filter((post) => post.id_user === member.id_user).length,
    total_followers: followersOf(state, member.id_user).length,
    total_following: followingOf(state, member.id_user).length,
    ...(withKey && { chat_key: chatKeyOf(member.id_user) }),
  };
}
