import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { CLEAR_BLUE, WHITE } from '@/core/util/colors';
import { IMAGE_SIZE, WP100, WP4, WP6 } from '@/core/util/sizes';
import type { ImageSize } from '@/core/util/sizes';

import { BORDER_COLOR, BORDER_WIDTH } from '../layout/sharedStyles';
import { Skeleton } from '../states/Skeleton';
import { skeletonLayout } from '../states/skeletonLayout';

import { Icon } from './Icon';
import { Image } from './Image';

const TICK: PictureSource = require('@/assets/icons/tickCircleBlue.png');
const DOT: PictureSource = require('@/assets/icons/v3/dotReddish.png');

interface AvatarProps {
  /** A URL, a remote source, or an image that is part of the app. */
  image?: string | PictureSource | null;
  size?: ImageSize;
  onPress?: () => void;
  imageStyle?: StyleProp<ImageStyle & ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Leaves the circle empty if there is no image. */
  noPlaceholder?: boolean;
  /** Shows the avatar in full size and without a border, even if `image` is empty. */
  passValidation?: boolean;
  verifiedStatus?: string;
  verifiedSize?: number;
  /** Uses larger badges, for the top of a profile. */
  isProfile?: boolean;
  isGroup?: boolean;
  newItem?: boolean;
  isLoading?: boolean;
  accessibilityLabel?: string;
}

function sourceOf(image: AvatarProps['image']): PictureSource | undefined {
  if (typeof image === 'string') return image.trim() ? { uri: image } : undefined;
  if (typeof image === 'object') return image?.uri ? image : undefined;
  return image;
}

export class Avatar extends PureComponent<AvatarProps> {
  render() {
    const {
      image,
      size = 'small',
      onPress,
      imageStyle,
      style,
      noPlaceholder = false,
      passValidation = false,
      verifiedStatus = 'not verified',
      isProfile = false,
      verifiedSize = isProfile ? WP6 : WP4,
      isGroup = false,
      newItem = false,
      isLoading = false,
      // Screen readers already read the name beside the picture. So the picture only needs a label if it can be pressed.
      accessibilityLabel = onPress && 'Foto profil',
    } = this.props;
    const side = IMAGE_SIZE[size];
    const source = sourceOf(image);
    const hasPicture = source !== undefined || passValidation;
    const pictureSide = hasPicture ? side : (side * 2) / 3;
    const badge = { width: verifiedSize, height: verifiedSize };
    return (
      <View
        style={[
          styles.circle,
          { width: side, height: side, borderWidth: hasPicture ? 0 : BORDER_WIDTH },
          hasPicture && imageStyle,
          style,
        ]}
      >
        {isLoading ? (
          <Skeleton layout={[skeletonLayout.layout.avatar(size)]} />
        ) : (
          <>
            {(hasPicture || !noPlaceholder) && (
              <Image
                isPerson
                source={source}
                size={pictureSide}
                onPress={onPress}
                accessibilityLabel={accessibilityLabel}
                imageStyle={[{ borderRadius: pictureSide / 2 }, hasPicture && imageStyle]}
              />
            )}
            {newItem && <Image source={DOT} size={0.8 * verifiedSize} style={styles.dot} accessibilityLabel="Belum dibaca" />}
            {verifiedStatus === 'verified' && (
              <Image source={TICK} size={verifiedSize} style={styles.corner} accessibilityLabel="Terverifikasi" />
            )}
            {isGroup && (
              <Icon
                name="account-multiple"
                type="MaterialCommunityIcons"
                size={verifiedSize / 2}
                color={WHITE}
                background="dark-circle"
                backgroundColor={CLEAR_BLUE}
                centered
                style={[styles.corner, badge, { borderRadius: verifiedSize / 2, padding: 0 }]}
              />
            )}
          </>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  circle: { backgroundColor: WHITE, borderRadius: WP100, borderColor: BORDER_COLOR, justifyContent: 'center' },
  dot: { position: 'absolute', top: 1.25, right: 1.25 },
  corner: { position: 'absolute', bottom: 0, right: 0 },
});
