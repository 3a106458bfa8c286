import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FollowEntry } from '@/core/api/records/followEntry';
import type { PictureSource } from '@/core/platform/picture';
import { WP3, WP4, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { FollowItem } from '@/ui/widgets/people/FollowItem';

const CHECKED: PictureSource = require('@/assets/icons/mdi_check_circle_clear_blue.png');
const UNCHECKED: PictureSource = require('@/assets/icons/mdi_radio_button_unchecked.png');

interface Props {
  user: FollowEntry;
  selected: boolean;
  onPress: (user: FollowEntry) => void;
}

export class SelectableUserItem extends PureComponent<Props> {
  _press = () => this.props.onPress(this.props.user);

  render() {
    const { user, selected } = this.props;
    return (
      <Touchable isLarge opacity={0.8} role="checkbox" checked={selected} onPress={this._press} style={styles.row}>
        <Image source={selected ? CHECKED : UNCHECKED} size={WP6} />
        <View style={styles.person}>
          <FollowItem user={user} imageSize="xsmall" />
        </View>
      </Touchable>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingHorizontal: WP4 },
  person: { flex: 1 },
});
