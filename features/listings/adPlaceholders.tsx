import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';

import { WP10, WP25, WP35, WP4, WP44, WP95 } from '@/core/util/sizes';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { PictureRowPlaceholder } from '@/ui/widgets/cards/PictureRowPlaceholder';

const styles = StyleSheet.create({
  announcement: { alignItems: 'center', paddingTop: WP4 },
  bands: { flexDirection: 'row', gap: WP4, paddingHorizontal: WP4, paddingTop: WP4, paddingBottom: WP10 },
});

/** Placeholders that are shown while the listings of a category load. */
export const adPlaceholders: Readonly<Record<string, ReactElement | undefined>> = {
  announcement: <Skeleton containerStyle={styles.announcement} layout={[{ width: WP95, aspectRatio: 5 / 2, borderRadius: 8 }]} />,
  band: <Skeleton containerStyle={styles.bands} layout={[0, 1].map(() => ({ width: WP44, height: WP44, borderRadius: 6 }))} />,
  collaboration: <PictureRowPlaceholder width={WP35} height={WP25} />,
  submission: <PictureRowPlaceholder width={WP25} />,
  event: <PictureRowPlaceholder width={WP35} />,
};
