import { ScrollView, StyleSheet, View } from 'react-native';

import { GUN_METAL, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2, WP4, WP5 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { HeaderIcon } from '@/ui/kit/headers/HeaderIcon';
import { Modal, withTrigger } from '@/ui/kit/sheets/Modal';
import { Text } from '@/ui/kit/texts/Text';
import { FullSheet, fullPanel } from '@/ui/widgets/pickers/FullSheet';

/** An icon for the header. It opens a sheet with the description of the rewards programme. */
export const AboutRewardsModal = ({ description }: { description: string }) => (
  <Modal
    style={fullPanel}
    renderModalContent={({ toggleModal }) => (
      <FullSheet backgroundColor={WHITE}>
        <Text centered weight={500} color={SHIP_GREY} style={styles.header}>
          About Rewards
        </Text>
        <ScrollView contentContainerStyle={styles.body}>
          <Text role="heading" weight={600} color={GUN_METAL}>
            Description
          </Text>
          <Text size="mini" color={SHIP_GREY}>
            {description}
          </Text>
        </ScrollView>
        <View style={styles.body}>
          <MainButton text="Continue" onPress={() => toggleModal()} />
        </View>
      </FullSheet>
    )}
  >
    {withTrigger((toggle) => (
      <HeaderIcon name="information-outline" type="MaterialCommunityIcons" accessibilityLabel="About Rewards" onPress={toggle} />
    ))}
  </Modal>
);

const styles = StyleSheet.create({
  header: { padding: WP4 },
  body: { gap: WP2, padding: WP5 },
});
