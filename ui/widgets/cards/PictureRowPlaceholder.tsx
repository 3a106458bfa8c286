import { StyleSheet } from 'react-native';

import { WP25, WP3, WP4, WP40 } from '@/core/util/sizes';
import { Skeleton } from '@/ui/kit/states/Skeleton';

interface Props {
  /** Of the picture. */
  width: number;
  height?: number;
  /** Above and below it. */
  padding?: number;
}

/** What a row with a picture shows until its record is there: as high as the row will be. */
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
