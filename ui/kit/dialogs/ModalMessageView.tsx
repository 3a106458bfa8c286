import { StyleSheet } from 'react-native';

import { Sheet } from '../sheets/Sheet';

import { ModalMessageContent } from './ModalMessageContent';
import type { ModalMessageContentProps } from './ModalMessageContent';

interface ModalMessageViewProps extends ModalMessageContentProps {
  toggleModal: () => void;
  isVisible: boolean;
  /** If this is true, a tap outside the card and the back button also close the dialog. */
  isCancel?: boolean;
}

/** A dialog with a title, a text and up to two buttons. */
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
