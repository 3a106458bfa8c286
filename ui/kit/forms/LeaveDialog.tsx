import { ConfirmDialog } from '../dialogs/ConfirmDialog';
import { ModalMessageView } from '../dialogs/ModalMessageView';
import { BackModal } from '../sheets/BackModal';

interface MessageTemplate {
  variant?: 'message';
  title: string;
  text: string;
  stay?: string;
  leave?: string;
  /** If true, the primary button closes the form. By default, the secondary button does. */
  isLeaveFirst?: boolean;
  hasStar?: boolean;
  buttonColor?: string;
}

/** The texts and the design of the dialog. Most forms use a message dialog. */
export type LeaveDialogTemplate =
  | MessageTemplate
  /**
   * A card with two buttons. "Lanjutkan" (Continue) keeps the form open, and so does a tap outside the card. "Batalkan" (Cancel)
   * closes the form, and the input is lost.
   */
  | { variant: 'card'; title: string; text: string }
  /** A bottom sheet with an image. The default title is "Discard Changes?". */
  | { variant: 'sheet'; title?: string; stay?: string };

interface Props<T = LeaveDialogTemplate> {
  template: T;
  isVisible: boolean;
  /** Must hide the dialog. */
  onClose: () => void;
  onLeave: () => void;
  /** Called by the `stay` button of the message dialog. The other designs only call `onClose`. */
  onCancel?: () => void;
}

function LeaveMessage({ template, isVisible, onClose, onLeave, onCancel }: Props<MessageTemplate>) {
  const { title, text, stay = 'Lanjutkan', leave = 'Batalkan', isLeaveFirst, hasStar, buttonColor } = template;
  const buttons = [
    { text: stay, action: onCancel },
    { text: leave, action: onLeave },
  ];
  const [first, second] = isLeaveFirst ? buttons.reverse() : buttons;
  return (
    <ModalMessageView
      isVisible={isVisible}
      toggleModal={onClose}
      image={hasStar ? undefined : null}
      title={title}
      subtitle={text}
      buttonPrimaryText={first?.text}
      buttonPrimaryAction={first?.action}
      buttonPrimaryBgColor={buttonColor}
      buttonSecondaryText={second?.text}
      buttonSecondaryAction={second?.action}
    />
  );
}

/** Asks the member whether to close a form and lose the input. */
export function LeaveDialog({ template, ...props }: Props) {
  const { isVisible, onClose, onLeave } = props;
  switch (template.variant) {
    case 'sheet':
      return (
        <BackModal
          modalVisible={isVisible}
          title={template.title}
          cancelText={template.stay}
          dismiss={onClose}
          navigateBack={onLeave}
        />
      );
    case 'card':
      return (
        <ConfirmDialog
          isVisible={isVisible}
          template={{ title: template.title, content: template.text }}
          onContinue={onClose}
          onCancel={onLeave}
        />
      );
    default:
      return <LeaveMessage template={template} {...props} />;
  }
}
