import { ScrollView, StyleSheet, View } from 'react-native';

import type { PremiumPackage } from '@/core/api/records/settingValues';
import { CLEAR_BLUE, GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { HP50, WP2, WP3, WP5, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { Modal, withTrigger } from '@/ui/kit/sheets/Modal';
import { Text } from '@/ui/kit/texts/Text';

/** A link that opens a list of the package's benefits. */
export const PackageBenefits = ({ package_name: name, benefit }: PremiumPackage) => (
  <Modal
    renderModalContent={() => (
      <View style={styles.sheet}>
        <Text centered role="heading" weight={500} color={GUN_METAL}>
          {`${name.toUpperCase()} PLAN BENEFITS !`}
        </Text>
        <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
          {benefit.map((one) => (
            <View key={one.name} style={styles.row}>
              <Image source={{ uri: one.icon }} size={WP6} fit="contain" />
              <Text size="mini" color={SHIP_GREY} style={styles.name}>
                {one.name}
              </Text>
            </View>
          ))}
        </ScrollView>
      </View>
    )}
  >
    {withTrigger((open) => (
      <Touchable onPress={open} style={styles.link}>
        <Text centered size="xmini" weight={500} color={CLEAR_BLUE}>
          {`SEE ${name.toUpperCase()} PLAN BENEFITS`}
        </Text>
      </Touchable>
    ))}
  </Modal>
);

const styles = StyleSheet.create({
  link: { alignSelf: 'center', padding: WP2 },
  sheet: { gap: WP5, padding: WP5 },
  list: { maxHeight: HP50 },
  rows: { gap: WP3 },
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3 },
  name: { flex: 1 },
});
