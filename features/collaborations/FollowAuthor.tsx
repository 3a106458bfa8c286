import { useState } from 'react';
import { useSelector } from 'react-redux';

import { followMember } from '@/core/services/viewerChanges';
import type { RootState } from '@/core/store/rootReducer';
import { REDDISH, REDDISH_LIGHT } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { sendFollow } from '@/ui/widgets/people/sendFollow';

import { ProjectButton } from './ProjectButton';

interface Props {
  idAuthor: Id;
  /** As the service has it; missing until it is known. */
  isFollowed?: boolean;
  onFollowed: () => unknown;
}

/** Offers to follow a project's author, and goes once the service has accepted. */
export function FollowAuthor({ idAuthor, isFollowed, onFollowed }: Props) {
  const [isSending, setSending] = useState(false);
  const changed = useSelector(({ follows }: RootState) => follows[idAuthor]);
  const _follow = async () => {
    setSending(true);
    const isAccepted = await followMember(idAuthor, true, (wanted) => sendFollow(wanted, idAuthor, false));
    setSending(false);
    if (isAccepted) onFollowed();
  };
  if (isSending) return <ProjectButton text="Following" color={REDDISH_LIGHT} textColor={REDDISH} />;
  return (changed ?? isFollowed) === false ? <ProjectButton text="Follow" icon="account-plus" onPress={_follow} /> : null;
}
