import { StyleSheet } from 'react-native';

import { GUN_METAL, SHIP_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP40, WP6 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Sheet } from '@/ui/kit/sheets/Sheet';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

/** Thanks the member for a report. Only the close icon closes this dialog. */
export const ReportSent = ({ isVisible, onClose }: Props) => (
  <Sheet isVisible={isVisible} position="center" dimming={0.75} panelStyle={styles.card}>
    <Icon centered name="close" size="large" color={SHIP_GREY_CALM} onPress={onClose} style={styles.close} />
    <Image source={require('@/assets/images/congratulation.png')} size={WP40} />
    <Text centered role="heading" weight={500} color={GUN_METAL} style={styles.title}>
      Feedback & Report Terkirim
    </Text>
    <Text centered size="mini" color={SHIP_GREY}>
      {'Terima kasih atas partisipasinya,\nlaporanmu sudah kami terima.'}
    </Text>
  </Sheet>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: WP6, borderRadius: 12, backgroundColor: WHITE },
  close: { position: 'absolute', top: WP3, right: WP3, zIndex: 1 },
  title: { marginTop: WP6, marginBottom: WP2 },
});
