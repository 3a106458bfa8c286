import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { GUN_METAL, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { HP1, HP3, WP4, WP40, WP5 } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';
import { Image } from '../pictures/Image';
import { Modal, withTrigger } from '../sheets/Modal';
import { Text } from '../texts/Text';

interface InfoDialogProps {
  template?: { image?: PictureSource; title?: string; content?: string; cta?: string };
  onPress?: () => void;
  /** Called by the back button instead of closing the dialog. */
  onBack?: () => void;
  isVisible?: boolean;
  /** Contrary to its name: if true, a tap on the backdrop doesn't close the dialog. */
  closeOnBackdrop?: boolean;
  /** The element that opens the dialog when the member taps it. */
  children?: ReactNode;
  /** Label of `children` for screen readers. Required if `children` is only an icon. */
  accessibilityLabel?: string;
}

/**
 * A dialog with an image, a text and one button. It opens with a tap on `children`, usually a small info icon. With
 * `isVisible`, it is open from the start.
 */
export const InfoDialog = ({
  template = {},
  onPress,
  onBack,
  isVisible,
  closeOnBackdrop,
  children,
  accessibilityLabel,
}: InfoDialogProps) => (
  <Modal
    position="center"
    swipeDirection="none"
    isVisible={isVisible}
    closeOnBackdrop={closeOnBackdrop}
    onBack={onBack}
    style={styles.card}
    renderModalContent={({ toggleModal }) => {
      const _press = () => {
        toggleModal();
        onPress?.();
      };
      return (
        <>
          <View style={styles.body}>
            {template.image ? <Image source={template.image} size={WP40} style={styles.picture} /> : null}
            <Text centered role="heading" size="large" weight={500} color={GUN_METAL} style={styles.title}>
              {template.title}
            </Text>
            <Text centered size="mini" weight={200} color={SHIP_GREY} lineHeight={HP3}>
              {template.content}
            </Text>
          </View>
          <Touchable opacity={0.8} style={styles.button} onPress={_press}>
            <Text centered weight={500} color={WHITE}>
              {template.cta || 'Lanjutkan'}
            </Text>
          </Touchable>
        </>
      );
    }}
  >
    {withTrigger((open) =>
      children ? (
        <Touchable opacity={0.8} accessibilityLabel={accessibilityLabel} onPress={open}>
          {children}
        </Touchable>
      ) : null,
    )}
  </Modal>
);

const styles = StyleSheet.create({
  card: { borderRadius: HP1, overflow: 'hidden' },
  body: { padding: WP5 },
  picture: { marginBottom: WP5 },
  title: { marginBottom: WP5 },
  button: { padding: WP4, backgroundColor: REDDISH },
});
