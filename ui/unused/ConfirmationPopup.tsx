import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { GREY80, TOMATO, WHITE } from '@/core/util/colors';
import { HP1, HP3, HP4, HP6, WP2, WP3, WP30 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { Image } from '@/ui/kit/pictures/Image';
import { Sheet } from '@/ui/kit/sheets/Sheet';
import { Text } from '@/ui/kit/texts/Text';

interface ConfirmationPopupProps {
  visible?: boolean;
  title?: string;
  message?: string;
  onConfirm?: () => void;
  onCancel?: () => void;
  confirmText?: string;
  cancelText?: string;
  cancelStyle?: StyleProp<ViewStyle>;
}

const BUTTON = { centered: true, radius: 15, shadow: 'none', textSize: 'small', textWeight: 500 } as const;

export const ConfirmationPopup = ({
  visible = false,
  title,
  message,
  onConfirm,
  onCancel,
  confirmText,
  cancelText,
  cancelStyle,
}: ConfirmationPopupProps) => (
  <Sheet isVisible={visible} dimming={0.85} panelStyle={confirmationPopupStyles.content} onBack={onCancel}>
    <Image
      source={require('@/assets/images/areYouSure.png')}
      size={WP30 * 2}
      aspectRatio={2.027027027027027}
      style={confirmationPopupStyles.picture}
    />
    <Text centered size="large" weight={700} color={GREY80} style={confirmationPopupStyles.title}>
      {title}
    </Text>
    <Text centered size="mini" color={GREY80}>
      {message}
    </Text>
    <View style={confirmationPopupStyles.buttonWrapper}>
      <View style={[confirmationPopupStyles.buttonContainer, cancelStyle]}>
        <Button
          {...BUTTON}
          text={cancelText || 'Cancel'}
          textColor={TOMATO}
          contentStyle={confirmationPopupStyles.button}
          onPress={onCancel}
        />
      </View>
      <View style={confirmationPopupStyles.buttonContainer}>
        <Button
          {...BUTTON}
          text={confirmText || 'Yes'}
          textColor={WHITE}
          backgroundColor={TOMATO}
          contentStyle={confirmationPopupStyles.button}
          onPress={onConfirm}
        />
      </View>
    </View>
  </Sheet>
);

const confirmationPopupStyles = StyleSheet.create({
  content: { width: '100%', alignItems: 'center', paddingTop: HP3, paddingBottom: HP6, backgroundColor: WHITE },
  picture: { marginTop: HP4, marginBottom: HP1 },
  title: { marginVertical: HP1 },
  buttonWrapper: { flexDirection: 'row', width: '100%', marginTop: HP4, paddingHorizontal: WP3 },
  buttonContainer: { flex: 1, paddingHorizontal: WP2 },
  button: { borderWidth: 1.8, borderColor: TOMATO },
});
