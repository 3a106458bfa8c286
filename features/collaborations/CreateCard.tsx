import { StyleSheet, View } from 'react-native';

import { Picture } from '@/core/platform/picture';
import { BLACK50, WHITE } from '@/core/util/colors';
import { WP05, WP1, WP100, WP3, WP35, WP4, WP5, WP50 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/Image';
import { Skeleton } from '@/ui/kit/Skeleton';
import { Text } from '@/ui/kit/Text';
import { Touchable } from '@/ui/kit/Touchable';

interface Props {
  isLoading: boolean;
  onPress: () => void;
}

const LINES = [{ width: WP50, height: WP5 }, { width: WP35, height: WP3, marginTop: WP1 }];

/** Over the list of projects: the way to one's own. */
export const CreateCard = ({ isLoading, onPress }: Props) => (
  <Touchable isLarge onPress={onPress} style={styles.card}>
    <Picture source={require('@/assets/images/bgCollaboration.png')} style={StyleSheet.absoluteFill} />
    <View style={[StyleSheet.absoluteFill, styles.tint]} />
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
  tint: { backgroundColor: BLACK50 },
  texts: { flex: 1, gap: WP05 },
});
