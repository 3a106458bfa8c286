import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FollowEntry } from '@/core/api/records/followEntry';
import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { WP2, WP3, WP5 } from '@/core/util/sizes';
import { titleCase } from '@/core/util/titleCase';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  user: FollowEntry;
  navigateTo: NavigateTo;
}

/** A row with a member's name, job and city. */
export class People extends PureComponent<Props> {
  _open = () => this.props.navigateTo('ProfileScreenNoTab', { idUser: this.props.user.id_user });

  render() {
    const { user } = this.props;
    const lines = [user.job_title, [titleCase(user.city_name), user.country_name].filter(Boolean).join(', ')].filter(Boolean);
    return (
      <Touchable onPress={this._open} style={styles.row}>
        <Avatar image={user.profile_picture} />
        <View style={styles.texts}>
          <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
            {user.full_name}
          </Text>
          {lines.map((line, index) => (
            <Text key={index} numberOfLines={1} size="xmini" color={SHIP_GREY}>
              {line}
            </Text>
          ))}
        </View>
      </Touchable>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingVertical: WP2, marginHorizontal: WP5 },
  texts: { flex: 1 },
});
