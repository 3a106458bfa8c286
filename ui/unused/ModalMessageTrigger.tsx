import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { ModalMessageContent } from '@/ui/kit/dialogs/ModalMessageContent';
import type { ModalMessageContentProps } from '@/ui/kit/dialogs/ModalMessageContent';
import { Modal, withTrigger } from '@/ui/kit/sheets/Modal';

interface ModalMessageTriggerProps extends ModalMessageContentProps {
  triggerComponent: (toggleModal: () => void) => ReactNode;
}

/** A trigger and the message dialog that it opens. */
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
  // A tap beside the card does nothing, so the panel covers all of the screen.
  layer: { margin: 0 },
  panel: { alignItems: 'center', justifyContent: 'center' },
});
