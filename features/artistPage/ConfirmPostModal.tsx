import { BackModal } from '@/ui/kit/sheets/BackModal';

interface Props {
  modalVisible?: boolean;
  dismiss?: () => void;
  submit?: () => void;
}

/** Asks once more before something is sent in for everybody to see. */
export const ConfirmPostModal = ({ modalVisible, dismiss, submit }: Props) => (
  <BackModal
    modalVisible={modalVisible}
    title="Are you sure about this post?"
    text="Please make sure again, everything on this post is already correct?"
    cancelText="Check again"
    confirmText="Yes"
    dismiss={dismiss}
    navigateBack={submit}
  />
);
