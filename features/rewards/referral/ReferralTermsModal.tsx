import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GUN_METAL, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { HP80, WP2, WP3, WP4, WP5, WP6, WP70 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { Modal, withTrigger } from '@/ui/kit/sheets/Modal';
import { Text } from '@/ui/kit/texts/Text';

import { referralTerms } from './referralTerms';

const Terms = ({ onBack }: { onBack: () => void }) => (
  <View style={styles.sheet}>
    <Image source={require('@/assets/images/referralTerms.png')} size={WP70} aspectRatio={206 / 165} style={styles.drawing} />
    <View style={styles.top}>
      <Text role="heading" weight={600} color={GUN_METAL} style={styles.text}>
        Syarat dan Ketentuan
      </Text>
      <ButtonV2 text="Back" textColor={WHITE} color={REDDISH} onPress={onBack} />
    </View>
    <ScrollView contentContainerStyle={styles.rows}>
      {referralTerms().map(({ type, format, value }, index) => (
        <View key={index} style={[styles.row, type === 'child' && styles.child]}>
          <Text size="mini" color={SHIP_GREY} style={styles.mark}>
            {format}
          </Text>
          <Text size="mini" color={SHIP_GREY} style={styles.text}>
            {value}
          </Text>
        </View>
      ))}
    </ScrollView>
  </View>
);

/** Shows the terms of the referral programme when its children are pressed. */
export const ReferralTermsModal = ({ children }: { children: ReactNode }) => (
  <Modal swipeDirection="none" renderModalContent={({ toggleModal }) => <Terms onBack={() => toggleModal()} />}>
    {withTrigger((open) => (
      <Touchable isLarge onPress={open}>
        {children}
      </Touchable>
    ))}
  </Modal>
);

const styles = StyleSheet.create({
  sheet: { maxHeight: HP80 },
  drawing: { position: 'absolute', right: 0, bottom: 0, opacity: 0.5 },
  top: { flexDirection: 'row', alignItems: 'center', gap: WP3, padding: WP5, paddingBottom: WP3 },
  rows: { gap: WP2, paddingHorizontal: WP5, paddingBottom: WP4 },
  row: { flexDirection: 'row' },
  child: { paddingLeft: WP6 },
  mark: { width: WP6 },
  text: { flex: 1 },
});
