import { StyleSheet } from 'react-native';

import { SILVER_CALMER } from '@/core/util/colors';
import { WP1, WP2, WP3 } from '@/core/util/sizes';

export const sharedCardStyles = StyleSheet.create({
  cardWrapper: { backgroundColor: SILVER_CALMER, borderRadius: 15 },
  topicWrapper: { flexDirection: 'row', flexWrap: 'wrap', gap: WP2, marginTop: WP3 },
  topic: { backgroundColor: SILVER_CALMER, borderRadius: 100, paddingHorizontal: WP3, paddingVertical: WP1 },
});
