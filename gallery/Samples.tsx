import type { ReactNode } from 'react';
import { View } from 'react-native';

import { SHIP_GREY } from '@/core/util/colors';
import { WP2, WP4 } from '@/core/util/sizes';
import { Text } from '@/ui';

interface Props {
  title: string;
  /** Shows the samples side by side instead of one below the other. */
  inline?: boolean;
  children: ReactNode;
}

/** Shows several states of a component below its name. */
export const Samples = ({ title, inline = false, children }: Props) => (
  <View style={{ padding: WP4, gap: WP2 }}>
    <Text size="tiny" weight={500} color={SHIP_GREY}>
      {title}
    </Text>
    <View style={inline ? { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: WP4 } : { gap: WP2 }}>
      {children}
    </View>
  </View>
);
