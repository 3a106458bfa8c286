import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import type { Outcome } from '@/core/api/envelope';
import { followMember } from '@/core/services/changes/viewerChanges';
import type { RootState } from '@/core/store/rootReducer';
import { REDDISH, REDDISH_LIGHT, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP1, WP20, WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Text } from '@/ui/kit/texts/Text';

/** Sends the follow or unfollow request. `showLoading` is always false, so the screen shows no spinner. */
export type OnFollow = (isFollowed: boolean, idUser: Id, showLoading: false) => Promise<Outcome>;

interface Props {
  /**
   * Whether the viewer follows this member, according to the data from the service. If the viewer has followed or unfollowed
   * the member since the app started, the button shows the result of this change instead.
   */
  followed: boolean;
  idUser: Id;
  onPress: OnFollow;
  /**
   * Set this on screens on which the viewer chooses a chat partner. If the viewer already follows the member, the button
   * then says "Send Messages" and calls `onPress` with `isFollowed` false. In this case, `onPress` must open a chat, and not
   * unfollow the member.
   */
  isMessage?: boolean;
}

export function FollowButton({ followed, idUser, onPress, isMessage = false }: Props) {
  const isFollowed = useSelector(({ follows }: RootState) => follows[idUser]) ?? followed;
  const press = () => {
    if (isMessage && isFollowed) void onPress(false, idUser, false);
    else void followMember(idUser, !isFollowed, (wanted) => onPress(wanted, idUser, false));
  };
  const label = isMessage ? 'Send Messages' : 'Following';
  return (
    <Touchable onPress={press} selected={isFollowed} style={[styles.button, isFollowed && styles.followed]}>
      <Text centered size="xmini" weight={400} color={isFollowed ? REDDISH : WHITE}>
        {isFollowed ? label : 'Follow'}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: WP20,
    paddingHorizontal: WP3,
    paddingVertical: WP1,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: REDDISH,
    backgroundColor: REDDISH,
    alignSelf: 'center',
  },
  followed: { backgroundColor: REDDISH_LIGHT },
});
