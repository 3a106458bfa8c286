import { StyleSheet } from 'react-native';

import { GREY80, TOMATO, WHITE } from '@/core/util/colors';
import { HP1, HP2, HP3, HP4, WP5, WP80 } from '@/core/util/sizes';
import { isIos } from '@/core/util/system';

import { Button } from '../buttons/Button';
import { Touchable } from '../buttons/Touchable';
import { Image } from '../pictures/Image';
import { Sheet } from '../sheets/Sheet';
import { Text } from '../texts/Text';

interface PremiumPopupProps {
  visible?: boolean;
  title?: string;
  message?: string;
  onPress?: () => void;
  onClose?: () => void;
}

/**
 * Tells a free member that a feature requires the premium membership. There is no "Upgrade" button on iOS, where the
 * membership isn't sold.
 */
export const PremiumPopup = ({ visible = false, title, message, onPress, onClose }: PremiumPopupProps) => (
  <Sheet isVisible={visible} dimming={0.85} panelStyle={premiumPopupStyles.content} onBack={onClose}>
    <Touchable opacity={0.8} accessibilityLabel="Tutup" style={premiumPopupStyles.close} onPress={onClose}>
      <Image centered={false} source={require('@/assets/icons/close_circle_gray.png')} size={20} />
    </Touchable>
    <Image source={require('@/assets/images/notPremiumUser.png')} size="extraMassive" style={premiumPopupStyles.picture} />
    <Text centered role="heading" size="huge" weight={700} color={GREY80} style={premiumPopupStyles.title}>
      {title}
    </Text>
    <Text centered size="mini">
      {message}
    </Text>
    {isIos ? null : (
      <Button
        centered
        width={WP80}
        radius={15}
        shadow="none"
        colors={[TOMATO, TOMATO]}
        text="Upgrade"
        textColor={WHITE}
        textWeight={600}
        style={premiumPopupStyles.button}
        textStyle={premiumPopupStyles.buttonText}
        onPress={onPress}
      />
    )}
  </Sheet>
);

const premiumPopupStyles = StyleSheet.create({
  content: { width: '100%', alignItems: 'center', paddingTop: HP3, paddingBottom: WP5, backgroundColor: WHITE },
  close: { width: '100%', paddingHorizontal: WP5, paddingBottom: HP1, marginBottom: HP2 },
  picture: { marginBottom: HP1 },
  title: { marginVertical: HP1 },
  button: { marginVertical: HP4 },
  buttonText: { marginVertical: HP1 },
});
