import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4 } from '@/core/util/sizes';

import { SHADOW_STYLE } from '../layout/sharedStyles';

/** Stays at the lower edge of a page that scrolls, with the page's main button. */
export const BottomBar = ({ children }: { children: ReactNode }) => (
  <View style={[SHADOW_STYLE.shadowBold, styles.bar]}>{children}</View>
);

const styles = StyleSheet.create({ bar: { gap: WP2, paddingHorizontal: WP4, paddingVertical: WP3, backgroundColor: WHITE } });
