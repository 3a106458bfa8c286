import { BackModal } from '@/ui/kit/sheets/BackModal';

interface Props {
  modalVisible?: boolean;
  dismiss?: () => void;
  submit?: () => void;
}

/** Asks the member to check the artist page once more before it is submitted. */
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
