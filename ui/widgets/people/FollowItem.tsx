import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import type { FollowEntry } from '@/core/api/records/followEntry';
import { PALE_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP3 } from '@/core/util/sizes';
import type { ImageSize } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Text } from '@/ui/kit/texts/Text';

import { FollowButton } from './FollowButton';
import type { OnFollow } from './FollowButton';
import { personSubtitle } from './personSubtitle';
import { TextName } from './TextName';

/** A member. Only the id and the name are required, because not every list contains complete `FollowEntry` records. */
type Person = Pick<FollowEntry, 'id_user' | 'full_name'> & Partial<FollowEntry>;

interface Props {
  user: Person;
  /** If set, the id of the member to follow is `user.followed_by`, not `user.id_user`. */
  type?: 'followers';
  onPressItem?: () => void;
  /** Called when the follow button is pressed. Usually `sendFollow`. If undefined, there is no button. */
  onFollow?: OnFollow;
  /** The id of the member to follow. Only needed if `user` doesn't contain it. */
  idUser?: Id;
  isMessage?: boolean;
  imageSize?: ImageSize;
  /** Shown right after the name. */
  label?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A member in a list, with a follow button if `onFollow` is set. */
export function FollowItem({ user, type, onPressItem, onFollow, idUser, isMessage, imageSize, label, style }: Props) {
  const id = idUser ?? ((type === 'followers' && user.followed_by) || user.id_user);
  const line = personSubtitle(user);
  const person = (
    <>
      <Avatar image={user.profile_picture} size={imageSize} verifiedStatus={user.verified_status} />
      <View style={styles.texts}>
        <View style={styles.name}>
          <TextName user={user} centered={false} />
          {label}
        </View>
        {line ? (
          <Text numberOfLines={1} size="xmini" color={SHIP_GREY_CALM}>
            {line}
          </Text>
        ) : null}
      </View>
    </>
  );
  return (
    <View style={[styles.row, style]}>
      {onPressItem ? (
        <Touchable opacity={0.8} onPress={onPressItem} style={styles.person}>
          {person}
        </Touchable>
      ) : (
        <View style={styles.person}>{person}</View>
      )}
      {onFollow && <FollowButton followed={!!user.is_followed_by_viewer} idUser={id} onPress={onFollow} isMessage={isMessage} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, borderBottomWidth: 1, borderBottomColor: PALE_GREY },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: WP3, paddingVertical: WP3 },
  texts: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center' },
});
