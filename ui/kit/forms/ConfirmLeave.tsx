import { Component } from 'react';
import type { ReactNode } from 'react';

import { alertBackUnsaved } from '@/core/services/alerts/alertWithTwoButton';
import { REDDISH } from '@/core/util/colors';

import { ConfirmDialog } from '../dialogs/ConfirmDialog';
import { ModalMessageView } from '../dialogs/ModalMessageView';
import { BackGuard, IsLeaveBlocked } from '../screen/BackGuard';
import { UnsavedForm } from '../screen/UnsavedForm';
import { BackModal } from '../sheets/BackModal';

interface Message {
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

/** The texts and the type of the confirmation. Most forms use a message dialog. */
export type LeaveTemplate =
  | Message
  /**
   * A card with the buttons "Lanjutkan" (Continue) and "Batalkan" (Cancel). A tap outside the card closes only the card, and
   * the form stays open.
   */
  | { variant: 'card'; title: string; text: string }
  /** A bottom sheet with an image. The default title is "Discard Changes?". */
  | { variant: 'sheet'; title?: string; stay?: string }
  /** The phone's own alert, with the title "Unsaved changes". */
  | { variant: 'alert' };

export const UNSAVED_CHANGES: LeaveTemplate = {
  title: 'Perubahan belum tersimpan',
  text: 'Kamu memiliki beberapa perubahan yang belum tersimpan, apakah kamu yakin untuk keluar?',
  stay: 'Tidak',
  leave: 'Ya',
  buttonColor: REDDISH,
};

interface Props {
  /** True if the member would lose unsaved input. Otherwise, the form closes without a confirmation. */
  when: boolean;
  /** Usually the screen's `navigateBack`. */
  onLeave: () => void;
  template?: LeaveTemplate;
  /**
   * Called when the member presses the `stay` button of the message dialog. For example, this button can be labelled "Save"
   * and send the form. The other types of confirmation don't call `onCancel`.
   */
  onCancel?: () => void;
  /** Set this on the later steps of a form. Going back then opens the previous step, without a confirmation. */
  onPreviousStep?: () => void;
  /** The header's back button must call `leave`. The phone's back button calls it automatically. */
  children: (leave: () => void) => ReactNode;
}

/**
 * Asks for confirmation before the member closes a form with unsaved input. When the form has been sent successfully, the
 * screen closes itself, without a confirmation.
 *
 * While the form is being sent, `IsLeaveBlocked` is true, and the member can't close the form. A confirmation that is
 * already open is hidden until the response arrives.
 */
export class ConfirmLeave extends Component<Props, { isConfirmVisible: boolean }> {
  static contextType = IsLeaveBlocked;

  state = { isConfirmVisible: false };

  _leave = () => {
    const { when, onLeave, onPreviousStep, template } = this.props;
    if (this.context) return;
    if (onPreviousStep) onPreviousStep();
    else if (!when) onLeave();
    else if (template?.variant === 'alert') alertBackUnsaved(onLeave);
    else this.setState({ isConfirmVisible: true });
  };

  _isConfirmVisible = () => this.state.isConfirmVisible && !this.context;

  _close = () => this.setState({ isConfirmVisible: false });

  _onLeave = () => {
    this._close();
    this.props.onLeave();
  };

  _renderMessage({ title, text, stay = 'Lanjutkan', leave = 'Batalkan', isLeaveFirst, hasStar, buttonColor }: Message) {
    const buttons = [
      { text: stay, action: this.props.onCancel },
      { text: leave, action: this.props.onLeave },
    ];
    const [first, second] = isLeaveFirst ? buttons.reverse() : buttons;
    return (
      <ModalMessageView
        isVisible={this._isConfirmVisible()}
        toggleModal={this._close}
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

  _renderQuestion() {
    const { template = UNSAVED_CHANGES, onLeave } = this.props;
    const isConfirmVisible = this._isConfirmVisible();
    switch (template.variant) {
      case 'alert':
        return null;
      case 'sheet':
        return (
          <BackModal
            modalVisible={isConfirmVisible}
            title={template.title}
            cancelText={template.stay}
            dismiss={this._close}
            navigateBack={onLeave}
          />
        );
      case 'card':
        return (
          <ConfirmDialog
            isVisible={isConfirmVisible}
            template={{ title: template.title, content: template.text }}
            onContinue={this._close}
            onCancel={this._onLeave}
          />
        );
      default:
        return this._renderMessage(template);
    }
  }

  render() {
    const { when, onPreviousStep, children } = this.props;
    return (
      <>
        <BackGuard onBack={this._leave} isSwipeEnabled={!when && !onPreviousStep} />
        {when && <UnsavedForm />}
        {children(this._leave)}
        {this._renderQuestion()}
      </>
    );
  }
}
