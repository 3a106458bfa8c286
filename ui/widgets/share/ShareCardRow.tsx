import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_GREY, REDDISH, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP15, WP3, WP4, WP5 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** A short text above the title. */
  label?: string;
  title?: string;
  titleLine?: number;
  /** A text, or a function that renders other content below the title. */
  subtitle?: string | (() => ReactNode);
  subtitleLine?: number;
  showImage?: boolean;
  /** If the URL is empty, a default picture is shown. */
  image?: string;
  imageWidth?: number;
  imageHeight?: number;
  imageRound?: boolean;
  /** Rendered on top of the picture. */
  overlay?: ReactNode;
  aspectRatio?: number;
  radius?: number;
  loading?: boolean;
}

/** A card for shared content, with a small picture beside the texts. */
export class ShareCardRow extends PureComponent<Props> {
  render() {
    const {
      label,
      title,
      titleLine = 2,
      subtitle,
      subtitleLine = 1,
      showImage = true,
      image,
      imageWidth = WP15,
      imageHeight = WP15,
      imageRound = false,
      aspectRatio = 1,
      radius = 6,
      loading = false,
      overlay,
    } = this.props;
    const corners = { borderRadius: imageRound ? imageWidth / 2 : radius };
    return (
      <View style={[styles.card, { borderRadius: radius }]}>
        {showImage && (
          <View style={[styles.picture, corners, { width: imageWidth, height: imageHeight }]}>
            {!loading && <Image isPerson={imageRound} source={{ uri: image }} size={imageWidth} aspectRatio={aspectRatio} />}
            {overlay}
          </View>
        )}
        <View style={styles.texts}>
          {label ? (
            <Text numberOfLines={1} size="xmini" color={REDDISH}>
              {upperFirst(label)}
            </Text>
          ) : null}
          <Text numberOfLines={titleLine} size="mini" weight={500} color={GUN_METAL}>
            {loading ? 'Title' : upperFirst(title ?? '')}
          </Text>
          {typeof subtitle === 'function' && subtitle()}
          {typeof subtitle === 'string' && subtitle ? (
            <Text numberOfLines={subtitleLine} size="xmini" color={SHIP_GREY_CALM}>
              {upperFirst(subtitle)}
            </Text>
          ) : null}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    padding: WP4,
    paddingRight: WP5,
    backgroundColor: WHITE,
    ...SHADOW_STYLE.shadowThin,
  },
  picture: { backgroundColor: PALE_GREY, overflow: 'hidden', justifyContent: 'center' },
  texts: { flex: 1 },
});
