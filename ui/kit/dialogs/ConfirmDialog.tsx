import { ConfirmModal } from './ConfirmModal';

interface ConfirmDialogProps {
  isVisible?: boolean;
  /**
   * Called when the member decides to stay on the form. For this, the member can press "Lanjutkan" (Continue) or the back
   * button, or tap outside the dialog.
   */
  onContinue?: () => void;
  /** Called when the member presses "Batalkan" (Cancel) to leave the form. */
  onCancel?: () => void;
  template?: { title?: string; content?: string };
}

/** Asks for confirmation before an unfinished form is closed. */
export const ConfirmDialog = ({ isVisible, onContinue, onCancel, template }: ConfirmDialogProps) => (
  <ConfirmModal
    isVisible={isVisible}
    template={{ title: template?.title, content: template?.content }}
    motionIn="slide"
    onConfirm={onContinue}
    onCancel={onCancel}
    onBackdrop={onContinue}
    onBack={onContinue}
  />
);
