import { StyleSheet } from 'react-native';

import { Sheet } from '../sheets/Sheet';
import { ModalMessageContent } from './ModalMessageContent';
import type { ModalMessageContentProps } from './ModalMessageContent';

interface ModalMessageViewProps extends ModalMessageContentProps {
  /** Hides the dialog, usually by clearing a flag in the caller's state. */
  toggleModal: () => void;
  isVisible: boolean;
  /** A tap beside the card and the back button close the dialog too. */
  isCancel?: boolean;
}

/** A message dialog that is shown while its caller says so. */
export function ModalMessageView({ isVisible, isCancel = false, ...card }: ModalMessageViewProps) {
  const cancel = isCancel ? card.toggleModal : undefined;
  return (
    <Sheet
      isVisible={isVisible}
      position="center"
      motionIn="fade"
      dimming={0.75}
      panelStyle={styles.panel}
      onBackdrop={cancel}
      onBack={cancel}
    >
      <ModalMessageContent {...card} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  panel: { alignSelf: 'center' },
});
