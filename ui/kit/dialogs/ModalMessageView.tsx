import { StyleSheet } from 'react-native';

import { Sheet } from '../sheets/Sheet';

import { ModalMessageContent } from './ModalMessageContent';
import type { ModalMessageContentProps } from './ModalMessageContent';

interface ModalMessageViewProps extends ModalMessageContentProps {
  toggleModal: () => void;
  isVisible: boolean;
  /** If this is true, a tap outside the card and the back button also close the dialog. */
  isCancel?: boolean;
  /** Called by the back button. By default, it only closes the dialog if `isCancel` is true. */
  onBack?: () => void;
}

/** A dialog with a title, a text and up to two buttons. */
export function ModalMessageView({ isVisible, isCancel = false, onBack, ...card }: ModalMessageViewProps) {
  const cancel = isCancel ? card.toggleModal : undefined;
  return (
    <Sheet
      isVisible={isVisible}
      position="center"
      motionIn="fade"
      dimming={0.75}
      panelStyle={styles.panel}
      onBackdrop={cancel}
      onBack={onBack ?? cancel}
    >
      <ModalMessageContent {...card} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  panel: { alignSelf: 'center' },
});
