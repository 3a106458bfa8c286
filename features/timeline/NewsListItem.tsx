import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GUN_METAL } from '@/core/util/colors';
import { WP105, WP25, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';
import { NewsMeta } from '@/ui/widgets/cards/NewsMeta';

interface Props {
  ads: AdRecord;
  navigateTo: NavigateTo;
}

export class NewsListItem extends PureComponent<Props> {
  _open = () => this.props.navigateTo('NewsDetailScreen', { id_ads: this.props.ads.id_ads }, 'push');

  render() {
    const { ads } = this.props;
    return (
      <Touchable onPress={this._open} style={styles.row}>
        <Image source={{ uri: ads.image }} size={WP25} aspectRatio={1.352} imageStyle={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={3} size="slight" weight={400} color={GUN_METAL} style={styles.title}>
            {ads.title}
          </Text>
          <NewsMeta views={ads.total_view} minutes={ads.mins_read} />
        </View>
      </Touchable>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: WP5, marginBottom: WP5 },
  picture: { borderRadius: 5 },
  texts: { flex: 1, marginLeft: WP5 },
  title: { marginBottom: WP105 },
});
