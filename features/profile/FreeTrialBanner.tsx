import { StyleSheet, View } from 'react-native';

import { REDDISH, WHITE } from '@/core/util/colors';
import { WP100, WP2, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  onPress: () => void;
  onClose: () => void;
}

const HEIGHT = (WP100 * 23) / 120;

/** A banner that offers the free trial to free members. */
export const FreeTrialBanner = ({ onPress, onClose }: Props) => (
  <View style={styles.banner}>
    <Image source={require('@/assets/images/bgTrialWave.png')} size={WP100} aspectRatio={WP100 / HEIGHT} style={styles.wave} />
    <Touchable isLarge opacity={0.8} onPress={onPress} style={styles.offer}>
      <Text numberOfLines={1} size="mini" weight={500} color={WHITE}>
        Free trial 14 hari upgrade ke Artist Profile
      </Text>
      <View style={styles.link}>
        <Text size="mini" weight={500} color={REDDISH}>
          Upgrade Sekarang
        </Text>
        <Icon centered type="Entypo" name="chevron-right" size="small" color={REDDISH} />
      </View>
    </Touchable>
    <Icon
      centered
      name="close"
      size="mini"
      color={WHITE}
      accessibilityLabel="Tutup penawaran"
      onPress={onClose}
      style={styles.close}
    />
  </View>
);

const styles = StyleSheet.create({
  banner: { height: HEIGHT, justifyContent: 'center' },
  wave: { position: 'absolute', top: 0, left: 0 },
  offer: { flex: 1, justifyContent: 'center', paddingLeft: WP4, paddingRight: WP4 * 3 },
  link: { flexDirection: 'row', alignItems: 'center' },
  close: { position: 'absolute', top: WP2, right: WP4 },
});
