import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { ModalMessageContent } from '@/ui/kit/dialogs/ModalMessageContent';
import type { ModalMessageContentProps } from '@/ui/kit/dialogs/ModalMessageContent';
import { Modal, withTrigger } from '@/ui/kit/sheets/Modal';

interface ModalMessageTriggerProps extends ModalMessageContentProps {
  triggerComponent: (toggleModal: () => void) => ReactNode;
}

/** A trigger component, and the message dialog that it opens. */
export const ModalMessageTrigger = ({ triggerComponent, ...card }: ModalMessageTriggerProps) => (
  <Modal
    unstyled
    position="center"
    swipeDirection="none"
    animationIn="fadeIn"
    animationOut="fadeOut"
    style={styles.panel}
    modalStyle={styles.layer}
    renderModalContent={({ toggleModal }) => <ModalMessageContent {...card} toggleModal={() => toggleModal()} />}
  >
    {withTrigger(triggerComponent)}
  </Modal>
);

const styles = StyleSheet.create({
  // A tap beside the card must not close the dialog. So the panel around the card covers the whole screen, without a margin.
  layer: { margin: 0 },
  panel: { alignItems: 'center', justifyContent: 'center' },
});
