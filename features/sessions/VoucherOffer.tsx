import { Component } from 'react';

import { getVoucherUser } from '@/core/api/endpoints/vouchers';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { REDDISH } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { ModalMessageView } from '@/ui/kit/dialogs/ModalMessageView';

interface Props {
  idUser: Id;
  /** Nothing is suggested if the voucher field already contains a code. */
  enteredCode: string;
  /** False until the session is loaded. The dialog isn't shown before that. */
  canOpen: boolean;
  onUse: (code: string) => void;
}

interface State {
  /** The code of a voucher that the member owns. */
  offeredCode?: string;
}

/** A dialog that suggests using a voucher if the member owns one that can pay for a live session. */
export class VoucherOffer extends Component<Props, State> {
  state: State = {};

  componentDidMount() {
    if (!this.props.enteredCode) void this._load();
  }

  async _load() {
    const response = await sendRequest(getVoucherUser, { id_user: this.props.idUser });
    // The member may have typed a code in the meantime.
    if (!isAccepted(response) || this.props.enteredCode) return;
    // A voucher for the free trial can't pay for a session.
    const voucher = response.result.find(({ voucher_category: category }) => category !== 'free_trial');
    this.setState({ offeredCode: voucher?.voucher_code });
  }

  _close = () => this.setState({ offeredCode: undefined });

  _use = () => {
    if (this.state.offeredCode) this.props.onUse(this.state.offeredCode);
  };

  render() {
    return (
      <ModalMessageView
        isVisible={this.props.canOpen && this.state.offeredCode !== undefined}
        toggleModal={this._close}
        image={require('@/assets/icons/maestroShield.png')}
        title="You have free voucher"
        subtitle="Use it to claim your free ticket"
        buttonPrimaryText="Use Voucher"
        buttonPrimaryBgColor={REDDISH}
        buttonPrimaryAction={this._use}
        buttonSecondaryText="No, thanks"
      />
    );
  }
}
