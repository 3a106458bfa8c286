import { StyleSheet } from 'react-native';

import { WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  text: string;
  color: string;
  onPress: () => unknown;
}

export const SkipLink = ({ text, color, onPress }: Props) => (
  <Touchable style={styles.link} onPress={() => void onPress()}>
    <Text centered size="mini" color={color}>
      {text}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  link: { alignSelf: 'center', justifyContent: 'center', minHeight: 44, paddingHorizontal: WP4 },
});
