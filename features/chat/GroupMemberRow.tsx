import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GroupMember } from '@/core/api/records/groupInfo';
import { SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { WP2, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';
import { FollowItem } from '@/ui/widgets/people/FollowItem';

interface Props {
  member: GroupMember;
  /** True if the viewer is an admin and this isn't their own row. */
  isChangeable: boolean;
  onPress: (member: GroupMember) => void;
  onToggleAdmin: (member: GroupMember) => void;
  onRemove: (member: GroupMember) => void;
}

/** A member of a group, with a menu of actions for admins. */
export class GroupMemberRow extends PureComponent<Props> {
  _press = () => this.props.onPress(this.props.member);

  _toggleAdmin = () => this.props.onToggleAdmin(this.props.member);
  _remove = () => this.props.onRemove(this.props.member);

  render() {
    const { member, isChangeable } = this.props;
    const isAdmin = member.role === 'admin';
    return (
      <View style={styles.row}>
        <FollowItem
          user={member}
          imageSize="xsmall"
          onPressItem={this._press}
          label={
            isAdmin && (
              <Text size="xmini" color={SHIP_GREY} style={styles.role}>
                {'  ∙  Admin'}
              </Text>
            )
          }
          style={styles.person}
        />
        {isChangeable && (
          <MenuOptions
            triggerComponent={(open) => (
              <Touchable accessibilityLabel={`Opsi untuk ${member.full_name}`} onPress={open} style={styles.dots}>
                <Icon centered name="dots-three-horizontal" type="Entypo" color={SHIP_GREY_CALM} />
              </Touchable>
            )}
            options={[
              {
                title: isAdmin ? 'Batalkan sebagai admin' : 'Jadikan sebagai admin',
                image: require('@/assets/icons/ic_group_admin.png'),
                onPress: this._toggleAdmin,
              },
              {
                title: 'Keluarkan member',
                image: require('@/assets/icons/ic_group_remove.png'),
                opensDialog: true,
                onPress: this._remove,
              },
            ]}
          />
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: WP4 },
  person: { flex: 1 },
  role: { flexShrink: 0 },
  dots: { padding: WP2 },
});
