import { Component } from 'react';
import type { ReactNode } from 'react';

import { alertBackUnsaved } from '@/core/services/alerts/alertWithTwoButton';
import { REDDISH } from '@/core/util/colors';

import { ConfirmDialog } from '../dialogs/ConfirmDialog';
import { ModalMessageView } from '../dialogs/ModalMessageView';
import { BackGuard, IsHeld } from '../screen/BackGuard';
import { BackModal } from '../sheets/BackModal';

interface Message {
  look?: 'message';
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
  | { look: 'card'; title: string; text: string }
  /** "Discard Changes?" with a picture, from the bottom. */
  | { look: 'sheet'; title?: string; stay?: string }
  /** "Unsaved changes", drawn by the phone. */
  | { look: 'alert' };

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
  onStay?: () => void;
  /** On the later steps of a form: back leads to the step before, without a question. */
  onStepBack?: () => void;
  /** The header takes `leave` for its back arrow. The phone's back button does the same. */
  children: (leave: () => void) => ReactNode;
}

/**
 * Asks before a form with something in it is left. While the form is being sent, nothing is asked, and what was asked just
 * before waits. Leaving after an accepted answer goes its own way.
 */
export class LeaveQuestion extends Component<Props, { isAsking: boolean }> {
  static contextType = IsHeld;

  state = { isAsking: false };

  _leave = () => {
    const { when, onLeave, onStepBack, template } = this.props;
    if (this.context) return;
    if (onStepBack) onStepBack();
    else if (!when) onLeave();
    else if (template?.look === 'alert') alertBackUnsaved(onLeave);
    else this.setState({ isAsking: true });
  };

  _isAsking = () => this.state.isAsking && !this.context;

  _close = () => this.setState({ isAsking: false });

  _onLeave = () => {
    this._close();
    this.props.onLeave();
  };

  _renderMessage({ title, text, stay = 'Lanjutkan', leave = 'Batalkan', isLeaveFirst, hasStar, buttonColor }: Message) {
    const answers = [
      { text: stay, action: this.props.onStay },
      { text: leave, action: this.props.onLeave },
    ];
    const [first, second] = isLeaveFirst ? answers.reverse() : answers;
    return (
      <ModalMessageView
        isVisible={this._isAsking()}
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
    const isAsking = this._isAsking();
    switch (template.look) {
      case 'alert':
        return null;
      case 'sheet':
        return (
          <BackModal
            modalVisible={isAsking}
            title={template.title}
            cancelText={template.stay}
            dismiss={this._close}
            navigateBack={onLeave}
          />
        );
      case 'card':
        return (
          <ConfirmDialog
            isVisible={isAsking}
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
    const { when, onStepBack, children } = this.props;
    return (
      <>
        <BackGuard onBack={this._leave} isSwiped={!when && !onStepBack} />
        {children(this._leave)}
        {this._renderQuestion()}
      </>
    );
  }
}
