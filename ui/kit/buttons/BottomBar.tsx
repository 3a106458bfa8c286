import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PALE_BLUE, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4, WP5 } from '@/core/util/sizes';

import { SafeAreaFooter } from '../screen/BottomInset';

interface Props {
  /** Aligns the button with the fields of a form above it. */
  isForm?: boolean;
  children: ReactNode;
}

/** A bar that stays at the bottom of a scrolling page. It contains the page's main button. */
export const BottomBar = ({ isForm, children }: Props) => (
  <SafeAreaFooter style={styles.bar}>
    <View style={[styles.content, isForm && styles.form]}>{children}</View>
  </SafeAreaFooter>
);

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderTopColor: PALE_BLUE, backgroundColor: WHITE },
  content: { gap: WP2, paddingHorizontal: WP4, paddingVertical: WP3 },
  form: { paddingHorizontal: WP5 },
});
