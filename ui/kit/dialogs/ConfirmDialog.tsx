import { ConfirmModal } from './ConfirmModal';

interface ConfirmDialogProps {
  isVisible?: boolean;
  /** Stay on the form: "Lanjutkan", a tap beside the card and the back button. */
  onContinue?: () => void;
  /** Leave it: "Batalkan". */
  onCancel?: () => void;
  template?: { title?: string; content?: string };
}

/** The warning before a form in progress is left. */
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
