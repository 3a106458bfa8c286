import { Component } from 'react';
import type { ReactNode } from 'react';

import { alertBackUnsaved } from '@/core/services/alerts/alertWithTwoButton';
import { REDDISH } from '@/core/util/colors';

import { ConfirmDialog } from '../dialogs/ConfirmDialog';
import { ModalMessageView } from '../dialogs/ModalMessageView';
import { BackGuard, IsLeaveBlocked } from '../screen/BackGuard';
import { BackModal } from '../sheets/BackModal';

interface Message {
  variant?: 'message';
  title: string;
  text: string;
  stay?: string;
  leave?: string;
  /** Leaving is the main button. */
  isLeaveFirst?: boolean;
  hasStar?: boolean;
  buttonColor?: string;
}

/** The texts of the question, in the look that they need: most forms ask with a message. */
export type LeaveTemplate =
  | Message
  /** A card with "Lanjutkan" and "Batalkan"; a tap beside it stays on the form. */
  | { variant: 'card'; title: string; text: string }
  /** "Discard Changes?" with a picture, from the bottom. */
  | { variant: 'sheet'; title?: string; stay?: string }
  /** "Unsaved changes", drawn by the phone. */
  | { variant: 'alert' };

export const UNSAVED_CHANGES: LeaveTemplate = {
  title: 'Perubahan belum tersimpan',
  text: 'Kamu memiliki beberapa perubahan yang belum tersimpan, apakah kamu yakin untuk keluar?',
  stay: 'Tidak',
  leave: 'Ya',
  buttonColor: REDDISH,
};

interface Props {
  /** Something would be lost: without it `leave` leaves at once. */
  when: boolean;
  /** Mostly the screen's `navigateBack`. */
  onLeave: () => void;
  template?: LeaveTemplate;
  /** What the staying answer of a message does besides, such as saving. */
  onCancel?: () => void;
  /** On the later steps of a form: back leads to the step before, without a question. */
  onPreviousStep?: () => void;
  /** The header takes `leave` for its back arrow. The phone's back button does the same. */
  children: (leave: () => void) => ReactNode;
}

/**
 * Asks before a form with something in it is left. While the form is being sent, nothing is asked, and what was asked just
 * before waits. Leaving after an accepted answer goes its own way.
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
    const answers = [
      { text: stay, action: this.props.onCancel },
      { text: leave, action: this.props.onLeave },
    ];
    const [first, second] = isLeaveFirst ? answers.reverse() : answers;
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
        <BackGuard onBack={this._leave} isSwiped={!when && !onPreviousStep} />
        {children(this._leave)}
        {this._renderQuestion()}
      </>
    );
  }
}
