import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { SHIP_GREY, TOMATO } from '@/core/util/colors';
import { WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Text } from '@/ui/kit/texts/Text';

import { PopupDialog } from './PopupDialog';
import type { PopupDialogProps } from './PopupDialog';

interface Props extends Pick<PopupDialogProps, 'cancelText' | 'onCancel'> {
  /** The dialog shows while there is one. */
  message: string | null;
  onClose: () => void;
}

/** What went wrong, with another try; given `onCancel`, also with a second way to go on. */
export function MessageDialog({ message, onClose, onCancel, cancelText }: Props) {
  // The text stays while the dialog fades away.
  const [shown, setShown] = useState({ message, isConfirmation: Boolean(onCancel) });
  const { isConfirmation } = shown;
  if (message && message !== shown.message) setShown({ message, isConfirmation: Boolean(onCancel) });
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
        {shown.message}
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
