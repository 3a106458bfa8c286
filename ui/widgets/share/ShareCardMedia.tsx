import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { GUN_METAL, PALE_BLUE, PALE_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP10, WP3, WP4 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import { LinkPreview } from '../texts/LinkPreview';

const PLAY: PictureSource = require('@/assets/icons/icPlay.png');

interface Props {
  title?: string;
  titleLine?: number;
  /** A text, or a function that renders other content below the title. */
  subtitle?: string | (() => ReactNode);
  subtitleLine?: number;
  isVideo?: boolean;
  /** True if `image` is the URL of a web page. The card then shows the preview picture of that page. */
  isLink?: boolean;
  image?: string;
  aspectRatio?: number;
  radius?: number;
  loading?: boolean;
}

/** A card for shared content, with a large picture above the texts. */
export class ShareCardMedia extends PureComponent<Props> {
  render() {
    const {
      title,
      titleLine = 2,
      subtitle,
      subtitleLine = 1,
      isVideo = false,
      isLink = false,
      image,
      aspectRatio = isVideo ? 1.7 : 1,
      radius = 6,
      loading = false,
    } = this.props;
    const whole = { width: '100%', aspectRatio } as const;
    return (
      <View style={[styles.card, { borderRadius: radius }]}>
        <View style={[styles.picture, whole, { borderTopLeftRadius: radius, borderTopRightRadius: radius }]}>
          {!loading &&
            (isLink ? (
              <LinkPreview imageOnly text={image ?? ''} imageStyle={whole} imageProps={COVER} />
            ) : (
              <Image source={{ uri: image }} style={styles.whole} imageStyle={whole} />
            ))}
          {isVideo && (
            <View style={styles.play}>
              <Image source={PLAY} size={WP10} />
            </View>
          )}
        </View>
        <View style={styles.texts}>
          <Text numberOfLines={titleLine} size="mini" weight={500} color={GUN_METAL}>
            {loading ? 'Title' : upperFirst(title ?? '')}
          </Text>
          {typeof subtitle === 'function' && subtitle()}
          {typeof subtitle === 'string' && subtitle ? (
            <Text numberOfLines={subtitleLine} size="xmini" color={SHIP_GREY_CALM}>
              {isVideo ? subtitle : upperFirst(subtitle)}
            </Text>
          ) : null}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: { backgroundColor: WHITE, ...SHADOW_STYLE.shadowThin },
  picture: {
    backgroundColor: PALE_GREY,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE,
    overflow: 'hidden',
    justifyContent: 'center',
  },
  whole: { width: '100%' },
  play: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, .15)',
  },
  texts: { paddingHorizontal: WP4, paddingVertical: WP3 },
});

const COVER = { fit: 'cover', style: styles.whole } as const;
