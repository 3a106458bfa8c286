import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_WHITE } from '@/core/util/colors';
import { WP4, WP6 } from '@/core/util/sizes';
import type { FontSize } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  title: string;
  titleSize?: FontSize;
  children?: ReactNode;
}

/** The content of one tab on the main screen of the programme for startups. */
export const StartupTab = ({ title, titleSize = 'medium', children }: Props) => (
  <View style={styles.tab}>
    <Text role="heading" size={titleSize} weight={600} color={GUN_METAL}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({ tab: { paddingHorizontal: WP4, paddingVertical: WP6, backgroundColor: PALE_WHITE } });
