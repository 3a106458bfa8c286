import { StyleSheet, View } from 'react-native';

import { PALE_BLUE, PALE_BLUE_TWO, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP10, WP2, WP3, WP4 } from '@/core/util/sizes';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

const PICTURE = { width: 45, height: 41.79 };

/**
 * Invites founders to complete their profile. The progress "1 / 6" is only an example, because the app doesn't load the real
 * progress.
 */
export const StartupProfileProgressCard = () => (
  <View style={[styles.card, SHADOW_STYLE.shadow]}>
    <View style={styles.row}>
      <Image
        source={require('@/assets/icons/1000ZidarozProfile.png')}
        size={PICTURE.width}
        aspectRatio={PICTURE.width / PICTURE.height}
      />
      <View style={styles.progress}>
        <View style={styles.line}>
          <Text weight={700} color={SHIP_GREY} style={[styles.title, styles.task]}>
            Lengkapi profilemu
          </Text>
          <Text weight={700} color={REDDISH} style={[styles.title, styles.count]}>
            1 / 6
          </Text>
        </View>
        <View style={styles.track}>
          <View style={styles.bar} />
        </View>
        <Text size="xmini" color={SHIP_GREY}>
          Tuliskan
          <Text size="xmini" color={REDDISH}>
            {' Deskripsi '}
          </Text>
          di edit profile
        </Text>
      </View>
      <Icon centered type="MaterialIcons" name="keyboard-arrow-right" size="large" color={REDDISH} />
    </View>
    <Text color={SHIP_GREY} style={styles.note}>
      Lengkapi profilemu & daftarkan Startupmu untuk mulai mencari tim
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { padding: WP4, borderRadius: 10, backgroundColor: WHITE },
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3 },
  progress: { flex: 1, gap: WP2 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: WP1 },
  title: { fontSize: 17 },
  task: { flexShrink: 1 },
  count: { flexShrink: 0 },
  track: { height: 5, borderRadius: 10, backgroundColor: PALE_BLUE },
  bar: { width: WP10, height: 5, borderRadius: 10, backgroundColor: REDDISH },
  note: { marginTop: WP3, paddingTop: WP3, borderTopWidth: 1, borderTopColor: PALE_BLUE_TWO, fontSize: 11 },
});
