import { StyleSheet, View } from 'react-native';

import { PALE_BLUE, WHITE } from '@/core/util/colors';
import { WP105, WP17, WP2, WP25, WP3, WP35, WP4, WP5, WP50, WP505, WP6, WP60, WP70, WP80 } from '@/core/util/sizes';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { skeletonLayout } from '@/ui/kit/states/skeletonLayout';

const line = (width: number) => ({ width, height: WP4, marginBottom: WP105 });
const topic = { width: WP25, height: WP505, borderRadius: 6, marginRight: WP3 };
const counter = { width: WP17, height: WP5, marginRight: WP4 };

const AVATAR = [skeletonLayout.layout.avatar('small')];
const NAMES = [
  { width: WP35, height: WP6, marginBottom: WP105 },
  { width: WP50, height: WP3 },
];
const TEXT = [line(WP80), line(WP70), line(WP60)];

export const PostPlaceholder = () => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Skeleton layout={AVATAR} />
      <Skeleton layout={NAMES} />
    </View>
    <Skeleton layout={TEXT} />
    <Skeleton layout={[topic, topic]} containerStyle={styles.row} />
    <Skeleton layout={[counter, counter]} containerStyle={styles.row} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    padding: WP4,
    gap: WP2,
    backgroundColor: WHITE,
    borderTopWidth: 1,
    borderTopColor: PALE_BLUE,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: WP3, marginBottom: WP2 },
  row: { flexDirection: 'row' },
});
