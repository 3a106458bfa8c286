import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_GREY, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { HP1, WP3, WP4, WP6, WP8 } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';
import { Sheet } from '../sheets/Sheet';
import type { SheetProps } from '../sheets/Sheet';
import { Text } from '../texts/Text';

interface ConfirmTemplate {
  title?: string;
  content?: string;
  confirmLabel?: string;
  cancelLabel?: string;
}

interface ConfirmModalProps extends Pick<SheetProps, 'motionIn' | 'onBackdrop' | 'onBack'> {
  isVisible?: boolean;
  onConfirm?: () => void;
  onCancel?: () => void;
  template?: ConfirmTemplate;
}

/** A dialog with a question and two buttons. By default, a tap outside the card and the back button call `onCancel`. */
export const ConfirmModal = ({
  isVisible = false,
  onConfirm,
  onCancel,
  template = {},
  motionIn = 'fade',
  onBackdrop = onCancel,
  onBack = onCancel,
}: ConfirmModalProps) => (
  <Sheet
    isVisible={isVisible}
    position="center"
    motionIn={motionIn}
    panelStyle={styles.card}
    onBackdrop={onBackdrop}
    onBack={onBack}
  >
    <View style={styles.body}>
      <Text centered role="heading" size="medium" weight={600} color={GUN_METAL} style={styles.title}>
        {template.title}
      </Text>
      <Text centered size="mini" color={SHIP_GREY} style={styles.content}>
        {template.content}
      </Text>
      <Touchable opacity={0.8} style={[styles.button, styles.confirm]} onPress={onConfirm}>
        <Text centered size="mini" weight={400} color={WHITE}>
          {template.confirmLabel || 'Lanjutkan'}
        </Text>
      </Touchable>
      <Touchable opacity={0.8} style={styles.button} onPress={onCancel}>
        <Text centered size="mini" weight={400} color={SHIP_GREY}>
          {template.cancelLabel || 'Batalkan'}
        </Text>
      </Touchable>
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  card: { borderRadius: HP1, backgroundColor: WHITE, overflow: 'hidden' },
  body: { padding: WP6, paddingBottom: WP3 },
  title: { marginBottom: WP4 },
  content: { marginBottom: WP8 },
  button: { marginBottom: WP3, paddingVertical: WP4, borderRadius: 10, backgroundColor: PALE_GREY },
  confirm: { backgroundColor: REDDISH },
});
