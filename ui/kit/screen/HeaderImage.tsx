import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { WP100 } from '@/core/util/sizes';

import { Image } from '../pictures/Image';
import type { ImageProps } from '../pictures/Image';

import { TopInset } from './TopInset';

interface Props extends Pick<ImageProps, 'source' | 'aspectRatio' | 'imageStyle'> {
  /** Shown in front of the image. Must be positioned absolutely, because it would otherwise be below the image. */
  children?: ReactNode;
}

/**
 * The image at the top of a page with a floating header. It starts below the status bar, so that the header's title covers
 * the same part of the image on every phone. Behind the status bar, the top edge of the image is stretched to fill the space.
 */
export const HeaderImage = ({ children, ...picture }: Props) => (
  <View>
    <View aria-hidden style={styles.behind}>
      <TopInset />
      <View style={styles.stretched}>
        <Image {...picture} size={WP100} />
      </View>
    </View>
    <View>
      <Image {...picture} size={WP100} />
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  behind: { overflow: 'hidden' },
  stretched: { position: 'absolute', top: '100%', left: 0, transform: [{ scaleY: -12 }], transformOrigin: 'top' },
});
