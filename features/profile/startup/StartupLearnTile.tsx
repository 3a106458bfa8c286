import { StyleSheet, View } from 'react-native';

import { WHITE } from '@/core/util/colors';
import { WP2, WP44 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/Image';
import { Text } from '@/ui/kit/Text';
import { Touchable } from '@/ui/kit/Touchable';

import { LEARN_TAB_ITEM } from './learnTabItem';

interface Props {
  title: string;
  subtitle: string;
  index: number;
  onPress: (index: number) => void;
}

const SIDE = WP44 / 1.56;

/** One way to learn. */
export const StartupLearnTile = ({ title, subtitle, index, onPress }: Props) => (
  <Touchable isLarge opacity={0.8} style={styles.tile} onPress={() => onPress(index)}>
    <Image source={LEARN_TAB_ITEM[index]?.image} size={SIDE} imageStyle={styles.picture} />
    <View style={styles.texts}>
      <Text numberOfLines={2} size="medium" weight={500} color={WHITE}>
        {title}
      </Text>
      <Text numberOfLines={2} size="tiny" weight={300} color={WHITE}>
        {subtitle}
      </Text>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  tile: { width: SIDE, height: SIDE },
  picture: { borderRadius: 8 },
  texts: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, justifyContent: 'space-between', padding: WP2 },
});
