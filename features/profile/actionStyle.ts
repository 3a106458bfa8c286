import { StyleSheet } from 'react-native';

import { WP10, WP2, WP4 } from '@/core/util/sizes';

/** Styles for the row of buttons at the top of a profile. The buttons share the width equally. */
export const ACTION_STYLE = StyleSheet.create({
  row: { flexDirection: 'row', gap: WP2, paddingHorizontal: WP4, paddingVertical: WP4 },
  button: { flex: 1, height: WP10, paddingVertical: 0, paddingHorizontal: WP2 },
});
