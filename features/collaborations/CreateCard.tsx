import { StyleSheet } from 'react-native';

import { Picture } from '@/core/platform/picture';
import { WHITE } from '@/core/util/colors';
import { WP05, WP1, WP100, WP3, WP35, WP4, WP5, WP50 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { LINEAR_TYPE } from '@/ui/kit/layout/sharedStyles';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  isLoading: boolean;
  onPress: () => void;
}

/** The gradient is darkest on the left, where the text is. */
const TINT = ['rgba(0, 0, 0, .85)', 'rgba(0, 0, 0, .7)', 'rgba(0, 0, 0, .3)'];
const LINES = [
  { width: WP50, height: WP5 },
  { width: WP35, height: WP3, marginTop: WP1 },
];

/** The card above the list of projects. A tap opens the form for a new project. */
export const CreateCard = ({ isLoading, onPress }: Props) => (
  <Touchable isLarge onPress={onPress} style={styles.card}>
    <Picture source={require('@/assets/images/bgCollaborationList.png')} style={StyleSheet.absoluteFill} />
    <LinearGradient colors={TINT} {...LINEAR_TYPE.horizontal} radius={0} style={StyleSheet.absoluteFill} />
    <Skeleton isLoading={isLoading} layout={LINES} containerStyle={styles.texts}>
      <Text size="small" weight={500} color={WHITE}>
        Mulai Kolaborasimu
      </Text>
      <Text size="xmini" color={WHITE}>
        Cari teman kolaborasimu sekarang
      </Text>
    </Skeleton>
    <Image source={require('@/assets/icons/icArrowNext.png')} size={WP5} fit="contain" />
  </Touchable>
);

const styles = StyleSheet.create({
  card: {
    width: WP100,
    aspectRatio: 4.8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    marginBottom: WP4,
    paddingHorizontal: WP4,
  },
  texts: { flex: 1, gap: WP05 },
});
