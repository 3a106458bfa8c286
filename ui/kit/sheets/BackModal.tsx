import { StyleSheet, View } from 'react-native';

import { GREY, ORANGE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { HP2, WP2, WP30, WP4, WP40 } from '@/core/util/sizes';

import { Button } from '../buttons/Button';
import { Image } from '../pictures/Image';
import { Text } from '../texts/Text';

import { Sheet } from './Sheet';

const ASPECT_RATIO = 2.027027027027027;

interface BackModalProps {
  modalVisible?: boolean;
  title?: string;
  text?: string;
  cancelText?: string;
  confirmText?: string;
  dismiss?: () => void;
  navigateBack?: () => void;
}

/** The sheet "Discard Changes?", which asks for confirmation before a form with unsaved input is closed. */
export const BackModal = ({
  modalVisible = false,
  title = 'Discard Changes?',
  text,
  cancelText = 'Cancel',
  confirmText = 'Discard',
  dismiss,
  navigateBack,
}: BackModalProps) => {
  const _discard = () => {
    dismiss?.();
    navigateBack?.();
  };
  return (
    <Sheet isVisible={modalVisible} panelStyle={styles.panel} onBackdrop={dismiss} onBack={dismiss}>
      <Image
        source={require('@/assets/images/areYouSure.png')}
        size={WP30 * ASPECT_RATIO}
        aspectRatio={ASPECT_RATIO}
        style={styles.image}
      />
      <Text centered role="heading" type="NeoSans" size="large" color={GREY} weight={500}>
        {title}
      </Text>
      {text ? (
        <Text centered size="mini" color={SHIP_GREY} style={styles.text}>
          {text}
        </Text>
      ) : null}
      <View style={styles.buttons}>
        <Button {...BUTTON} text={cancelText} textColor={ORANGE} backgroundColor={WHITE} onPress={dismiss} />
        <Button {...BUTTON} text={confirmText} textColor={WHITE} backgroundColor={ORANGE} onPress={_discard} />
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  panel: { width: '100%', padding: WP4, backgroundColor: WHITE },
  text: { marginTop: WP2 },
  image: { marginVertical: HP2 },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly', marginVertical: HP2 },
  button: { borderWidth: 1, borderColor: ORANGE },
});

const BUTTON = {
  width: WP40,
  radius: WP4,
  shadow: 'none',
  textType: 'NeoSans',
  textSize: 'small',
  textWeight: 500,
  centered: true,
  contentStyle: styles.button,
} as const;
