import { Component } from 'react';
import type { ReactNode } from 'react';

import { alertBackUnsaved } from '@/core/services/alerts/alertWithTwoButton';
import { REDDISH } from '@/core/util/colors';

import { BackGuard } from '../screen/BackGuard';
import { UnsavedForm } from '../screen/UnsavedForm';

import { LeaveDialog } from './LeaveDialog';
import type { LeaveDialogTemplate } from './LeaveDialog';

/** The dialog that asks for confirmation. With `alert`, this is the phone's own alert, whose texts can't be changed. */
export type LeaveTemplate = LeaveDialogTemplate | { variant: 'alert' };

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
 */
export class ConfirmLeave extends Component<Props, { isConfirmVisible: boolean }> {
  state = { isConfirmVisible: false };

  _leave = () => {
    const { when, onLeave, onPreviousStep, template } = this.props;
    if (onPreviousStep) onPreviousStep();
    else if (!when) onLeave();
    else if (template?.variant === 'alert') alertBackUnsaved(onLeave);
    else this.setState({ isConfirmVisible: true });
  };

  _close = () => this.setState({ isConfirmVisible: false });

  _onLeave = () => {
    this._close();
    this.props.onLeave();
  };

  render() {
    const { when, onPreviousStep, template = UNSAVED_CHANGES, onCancel, children } = this.props;
    return (
      <>
        <BackGuard onBack={this._leave} isSwipeEnabled={!when && !onPreviousStep} />
        {when && <UnsavedForm />}
        {children(this._leave)}
        {template.variant !== 'alert' && (
          <LeaveDialog
            template={template}
            isVisible={this.state.isConfirmVisible}
            onClose={this._close}
            onLeave={this._onLeave}
            onCancel={onCancel}
          />
        )}
      </>
    );
  }
}
