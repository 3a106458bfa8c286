import { postProfileFollow, postProfileUnfollow } from '@/core/api/endpoints/profile';
import { outcomeOf } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { viewerId } from '@/core/store/viewerId';

import type { OnFollow } from './FollowButton';

/** Follows or unfollows a member. This is the usual `onPress` of a `FollowButton`. */
export const sendFollow: OnFollow = async (isFollowed, idUser) => {
  const viewer = viewerId();
  return outcomeOf(
    await (isFollowed
      ? sendRequest(postProfileFollow, { id_user: idUser, followed_by: viewer })
      : sendRequest(postProfileUnfollow, { id_user: viewer, id_user_following: idUser })),
  );
};
