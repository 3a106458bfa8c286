import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GREY, PALE_BLUE_TWO, PALE_GREY, SHIP_GREY, TOMATO, WHITE } from '@/core/util/colors';
import { WP2, WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Sheet } from '@/ui/kit/sheets/Sheet';
import { Text } from '@/ui/kit/texts/Text';

interface PopupOption {
  text: string;
  enabled: boolean;
  color: string;
  onPress: () => void;
}

export interface PopupDialogProps {
  isVisible: boolean;
  /** Called when the member presses the phone's back button. */
  onBack?: () => void;
  children?: ReactNode;
  width?: number;
  /** The minimum height. The dialog grows with its content. */
  height?: number;
  /** Shows a cancel button and a confirm button below the content. */
  isConfirmation?: boolean;
  cancelText?: string;
  confirmText?: string;
  onCancel?: () => void;
  onConfirm?: () => void;
  /** More buttons, each in its own row below the cancel and confirm buttons. */
  options?: readonly PopupOption[];
}

/** The small dialog of the screens for password recovery. */
export const PopupDialog = ({
  isVisible,
  onBack,
  children,
  width = 280,
  height = 160,
  isConfirmation = true,
  cancelText,
  confirmText,
  onCancel,
  onConfirm,
  options = [],
}: PopupDialogProps) => (
  <Sheet
    isVisible={isVisible}
    position="center"
    motionIn="fade"
    dimming={0.75}
    panelStyle={[styles.box, { width, minHeight: height }]}
    onBack={onBack}
  >
    <View style={styles.content}>{children}</View>
    {isConfirmation ? (
      <View style={styles.buttons}>
        <Touchable opacity={0.8} style={[styles.button, styles.cancel]} onPress={onCancel}>
          <Text centered size="small" weight={500} color={GREY}>
            {cancelText || 'Cancel'}
          </Text>
        </Touchable>
        <Touchable opacity={0.8} style={[styles.button, styles.confirm]} onPress={onConfirm}>
          <Text centered size="small" weight={500} color={WHITE}>
            {confirmText || 'Yes'}
          </Text>
        </Touchable>
      </View>
    ) : null}
    {options.map(({ text, enabled, color, onPress }) => (
      <Touchable key={text} disabled={!enabled} style={styles.option} onPress={onPress}>
        <Text centered size="small" weight={500} color={color || SHIP_GREY}>
          {text}
        </Text>
      </Touchable>
    ))}
  </Sheet>
);

const styles = StyleSheet.create({
  box: { alignSelf: 'center', maxWidth: '100%', borderRadius: 15, overflow: 'hidden', backgroundColor: WHITE, elevation: 5 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: WP2 },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, height: 58, justifyContent: 'center' },
  cancel: { backgroundColor: PALE_GREY },
  confirm: { backgroundColor: TOMATO },
  option: { paddingVertical: WP3, borderTopWidth: 1, borderTopColor: PALE_BLUE_TWO },
});
