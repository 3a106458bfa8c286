import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { WP100 } from '@/core/util/sizes';

import { Image } from '../pictures/Image';
import type { ImageProps } from '../pictures/Image';
import { TopInset } from './TopInset';

interface Props extends Pick<ImageProps, 'source' | 'aspectRatio' | 'imageStyle'> {
  /** Lies over the picture. */
  children?: ReactNode;
}

/**
 * What a page under a floating header begins with. The picture stands below the status bar, so that the header's title
 * lies where it is calm on every phone; behind the status bar its first rows go on, drawn out upwards.
 */
export const HeaderImage = ({ children, ...picture }: Props) => (
  <View>
    <View aria-hidden style={styles.behind}>
      <TopInset />
      <View style={styles.drawnOut}>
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
  drawnOut: { position: 'absolute', top: '100%', left: 0, transform: [{ scaleY: -12 }], transformOrigin: 'top' },
});
