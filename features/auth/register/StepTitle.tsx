import { StyleSheet, View } from 'react-native';

import { NAVY_DARK, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP6 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  title: string;
  subtitle: string;
  centered?: boolean;
}

/** The heading of a sign-in or registration page, with an explanation. */
export const StepTitle = ({ title, subtitle, centered }: Props) => (
  <View style={styles.box}>
    <Text role="heading" centered={centered} size="large" weight={600} color={NAVY_DARK} style={styles.title}>
      {title}
    </Text>
    <Text centered={centered} size="mini" color={SHIP_GREY}>
      {subtitle}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  box: { marginBottom: WP6 },
  title: { marginBottom: WP1 },
});
