import { StyleSheet, View } from 'react-native';

import { WP20 } from '@/core/util/sizes';

/** At the end of what scrolls under the tab bar. */
export const TabBarRoom = () => <View style={styles.room} />;

const styles = StyleSheet.create({ room: { height: WP20 } });
