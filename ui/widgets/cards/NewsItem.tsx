import { PureComponent } from 'react';
import { StyleSheet } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GUN_METAL } from '@/core/util/colors';
import { WP105, WP2, WP43 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { NewsMeta } from './NewsMeta';

interface Props {
  ads: AdRecord;
  navigateTo: NavigateTo;
  withViewCount?: boolean;
}

/** The tile of an article. Two tiles fit next to each other. */
export class NewsItem extends PureComponent<Props> {
  // Uses "push", so that an article opens on top of the article that links to it.
  _open = () => this.props.navigateTo('NewsDetailScreen', { id_ads: this.props.ads.id_ads }, 'push');

  render() {
    const { ads, withViewCount = false } = this.props;
    return (
      <Touchable onPress={this._open} style={styles.tile}>
        <Image source={{ uri: ads.image }} size={WP43} aspectRatio={1.34} imageStyle={styles.picture} />
        <Text numberOfLines={3} size="mini" weight={400} color={GUN_METAL} style={styles.title}>
          {ads.title}
        </Text>
        <NewsMeta views={withViewCount ? ads.total_view : undefined} minutes={ads.mins_read} />
      </Touchable>
    );
  }
}

const styles = StyleSheet.create({
  tile: { width: WP43, borderRadius: 5 },
  picture: { borderRadius: 5 },
  title: { marginTop: WP2, marginBottom: WP105 },
});
