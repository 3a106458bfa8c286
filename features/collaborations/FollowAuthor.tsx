import { useState } from 'react';
import { useSelector } from 'react-redux';

import { followMember } from '@/core/services/changes/viewerChanges';
import type { RootState } from '@/core/store/rootReducer';
import { REDDISH, REDDISH_LIGHT } from '@/core/util/colors';
import type { Id } from '@/core/util/read';

import { ProjectButton } from './ProjectButton';

interface Props {
  idAuthor: Id;
  /** True if the viewer follows the author, according to the service. `undefined` until the response arrives. */
  isFollowed?: boolean;
  onFollowed: () => unknown;
}

/** The button for following the author of a project. It disappears when the service has accepted the request. */
export function FollowAuthor({ idAuthor, isFollowed, onFollowed }: Props) {
  const [isSending, setSending] = useState(false);
  const changed = useSelector(({ follows }: RootState) => follows[idAuthor]);
  const _follow = async () => {
    setSending(true);
    const isAccepted = await followMember(idAuthor, true);
    setSending(false);
    if (isAccepted) onFollowed();
  };
  if (isSending) return <ProjectButton text="Following" color={REDDISH_LIGHT} textColor={REDDISH} />;
  return (changed ?? isFollowed) === false ? <ProjectButton text="Follow" icon="account-plus" onPress={_follow} /> : null;
}
