import { StyleSheet } from 'react-native';

import { WHITE } from '@/core/util/colors';
import { WP2, WP44 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { LINEAR_TYPE } from '@/ui/kit/layout/sharedStyles';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Text } from '@/ui/kit/texts/Text';

import { LEARN_TAB_ITEM } from './learnTabItem';

interface Props {
  title: string;
  subtitle: string;
  index: number;
  onPress: (index: number) => void;
}

const ASPECT_RATIO = 1.56;
const SHADE = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.6)'];

/** A tile for one way of learning, e.g. "Podcast". */
export const StartupLearnTile = ({ title, subtitle, index, onPress }: Props) => (
  <Touchable isLarge opacity={0.8} style={styles.tile} onPress={() => onPress(index)}>
    <Image source={LEARN_TAB_ITEM[index]?.image} size={WP44} aspectRatio={ASPECT_RATIO} imageStyle={styles.picture} />
    {/* Without this shade, the subtitle would be hard to read, because the pictures are bright there. */}
    <LinearGradient colors={SHADE} {...LINEAR_TYPE.vertical} radius={8} style={styles.texts}>
      <Text numberOfLines={2} size="medium" weight={500} color={WHITE}>
        {title}
      </Text>
      <Text numberOfLines={2} size="tiny" weight={300} color={WHITE}>
        {subtitle}
      </Text>
    </LinearGradient>
  </Touchable>
);

const styles = StyleSheet.create({
  tile: { width: WP44, height: WP44 / ASPECT_RATIO },
  picture: { borderRadius: 8 },
  texts: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, justifyContent: 'space-between', padding: WP2 },
});
