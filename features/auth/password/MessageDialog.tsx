import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { SHIP_GREY, TOMATO } from '@/core/util/colors';
import { WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Text } from '@/ui/kit/texts/Text';

import { PopupDialog } from './PopupDialog';
import type { PopupDialogProps } from './PopupDialog';

interface Props extends Pick<PopupDialogProps, 'cancelText' | 'onCancel'> {
  /** The dialog is visible while this isn't `null`. */
  message: string | null;
  onClose: () => void;
}

/**
 * Shows an error message with the button "Try Again". If `onCancel` is set, there is also a cancel button with the text
 * `cancelText`.
 */
export function MessageDialog({ message, onClose, onCancel, cancelText }: Props) {
  // Stores the last message, so that it stays visible while the dialog fades out.
  const [lastShown, setLastShown] = useState({ message, isConfirmation: Boolean(onCancel) });
  const { isConfirmation } = lastShown;
  if (message && message !== lastShown.message) setLastShown({ message, isConfirmation: Boolean(onCancel) });
  return (
    <PopupDialog
      isVisible={message !== null}
      width={270}
      height={isConfirmation ? 128 : 120}
      isConfirmation={isConfirmation}
      confirmText="Try Again"
      cancelText={cancelText}
      onCancel={onCancel}
      onConfirm={onClose}
      onBack={onClose}
    >
      <Text centered size="xmini" color={SHIP_GREY} style={isConfirmation ? null : styles.text}>
        {lastShown.message}
      </Text>
      {isConfirmation ? null : (
        <Touchable opacity={0.6} style={styles.again} onPress={onClose}>
          <Text centered size="xmini" weight={500} color={TOMATO}>
            Try Again
          </Text>
        </Touchable>
      )}
    </PopupDialog>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: WP4, marginHorizontal: WP4 },
  again: { padding: WP4 },
});
