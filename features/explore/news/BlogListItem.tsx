import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GUN_METAL, PALE_BLUE_TWO, SHIP_GREY } from '@/core/util/colors';
import { isRecent } from '@/core/util/dates';
import { htmlToText } from '@/core/util/htmlToText';
import { WP1, WP12, WP2, WP35, WP4, WP5, WP95 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

const NEW = require('@/assets/icons/labelNew.png');

interface Props {
  ads: AdRecord;
  /** The position in the list, starting from 0. The first article is larger than the others. */
  index: number;
  navigateTo: NavigateTo;
}

export class BlogListItem extends PureComponent<Props> {
  _open = () => this.props.navigateTo('NewsDetailScreen', { id_ads: this.props.ads.id_ads });

  _renderPicture(isFirst: boolean) {
    const { image, updated_at } = this.props.ads;
    return (
      <View>
        <Image
          source={{ uri: image }}
          size={isFirst ? WP95 : WP35}
          aspectRatio={isFirst ? 2.5 : 1}
          imageStyle={[styles.picture, isFirst && styles.bordered]}
        />
        {isRecent(updated_at) && <Image source={NEW} size={WP12} aspectRatio={176 / 64} style={styles.badge} />}
      </View>
    );
  }

  _renderTexts(titleLines: number, lines: number) {
    const { title, description } = this.props.ads;
    return (
      <>
        <Text numberOfLines={titleLines} size="small" weight={500} color={GUN_METAL}>
          {title}
        </Text>
        <Text numberOfLines={lines} size="xmini" color={SHIP_GREY}>
          {htmlToText(description)}
        </Text>
      </>
    );
  }

  render() {
    if (this.props.index > 0) {
      return (
        <Touchable onPress={this._open} style={styles.row}>
          {this._renderPicture(false)}
          <View style={styles.texts}>{this._renderTexts(2, 4)}</View>
        </Touchable>
      );
    }
    return (
      <View style={styles.first}>
        <Touchable accessibilityLabel={this.props.ads.title} onPress={this._open}>
          {this._renderPicture(true)}
        </Touchable>
        <View style={styles.below}>{this._renderTexts(1, 2)}</View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  first: { alignItems: 'center', gap: WP2, paddingTop: WP4, paddingBottom: WP5 },
  below: { alignSelf: 'stretch', gap: WP1, paddingHorizontal: WP4 },
  row: { flexDirection: 'row', gap: WP4, paddingHorizontal: WP4, paddingBottom: WP5 },
  texts: { flex: 1, gap: WP1 },
  picture: { borderRadius: 5 },
  bordered: { borderWidth: 1, borderColor: PALE_BLUE_TWO },
  badge: { position: 'absolute', top: WP2, left: 0 },
});
