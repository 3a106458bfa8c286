import { ConfirmModal } from './ConfirmModal';

interface ConfirmDialogProps {
  isVisible?: boolean;
  /**
   * Called when the member stays on the form: by the button "Lanjutkan" (Continue), a tap outside the card, or the back
   * button.
   */
  onContinue?: () => void;
  /** Called when the member leaves the form with the button "Batalkan" (Cancel). */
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
