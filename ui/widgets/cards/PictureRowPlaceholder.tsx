import { StyleSheet } from 'react-native';

import { WP25, WP3, WP4, WP40 } from '@/core/util/sizes';
import { Skeleton } from '@/ui/kit/states/Skeleton';

interface Props {
  /** The width of the picture. */
  width: number;
  height?: number;
  /** The space above and below the picture. */
  padding?: number;
}

/**
 * Shown instead of a row with a picture while the data of the row is loading. The placeholder is exactly as high as the
 * row.
 */
export const PictureRowPlaceholder = ({ width, height = width, padding = WP4 }: Props) => (
  <Skeleton
    containerStyle={[styles.row, { height: height + 2 * padding + 1, paddingVertical: padding, paddingLeft: WP4 + width + WP3 }]}
    layout={[
      { position: 'absolute', left: WP4, top: padding, width, height, borderRadius: 6 },
      { width: WP40, height: WP4 },
      { width: WP25, height: WP3 },
    ]}
  />
);

const styles = StyleSheet.create({
  row: { gap: WP3 },
});
