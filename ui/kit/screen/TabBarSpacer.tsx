import { StyleSheet, View } from 'react-native';

import { WP20 } from '@/core/util/sizes';

/** At the end of what scrolls under the tab bar. */
export const TabBarSpacer = () => <View style={styles.spacer} />;

const styles = StyleSheet.create({ spacer: { height: WP20 } });
