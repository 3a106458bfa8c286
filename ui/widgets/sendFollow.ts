import { postProfileFollow, postProfileUnfollow } from '@/core/api/endpoints/members';
import { isAccepted } from '@/core/api/envelope';
import type { Id } from '@/core/util/read';
import type { Dispatch } from '@/ui/kit/screenProps';

import type { OnFollow } from './FollowButton';

/** The handler of a `FollowButton`: follows the member through the screen's requests, or stops. */
export const sendFollow =
  (dispatch: Dispatch, idViewer: Id | undefined): OnFollow =>
  async (isFollowed, idUser, showLoading) =>
    isAccepted(
      await (isFollowed
        ? dispatch(postProfileFollow, { id_user: idUser, followed_by: idViewer }, undefined, true, showLoading)
        : dispatch(postProfileUnfollow, { id_user: idViewer, id_user_following: idUser }, undefined, true, showLoading)),
    );
