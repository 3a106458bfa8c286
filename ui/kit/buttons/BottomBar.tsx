import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PALE_BLUE, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4, WP5 } from '@/core/util/sizes';

import { SafeAreaFooter } from '../screen/BottomInset';

interface Props {
  /** Its button is as wide as the fields above. */
  isForm?: boolean;
  children: ReactNode;
}

/** Stays at the lower edge of a page that scrolls, with the page's main button. */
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
