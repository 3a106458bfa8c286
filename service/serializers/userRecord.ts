import { chatKeyOf } from '../chatKey';
import { interestsNamed } from '../seed/pickLists';
import type { Member, State } from '../state';

import { followersOf, followingOf, locationOf } from './person';

/** The member record. The chat key goes only to the member: with a sign-in and with their own whole record. */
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
