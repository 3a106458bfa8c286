import { StyleSheet, View } from 'react-native';

import { WP20 } from '@/core/util/sizes';

/** Put this at the end of content that scrolls behind the tab bar. */
export const TabBarSpacer = () => <View style={styles.spacer} />;

const styles = StyleSheet.create({ spacer: { height: WP20 } });
