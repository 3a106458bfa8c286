import { Component } from 'react';
import type { ReactNode } from 'react';

import type { StarMember, StarReward } from '@/core/api/records/starRewards';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { REDDISH } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { ModalMessageView } from '@/ui/kit/dialogs/ModalMessageView';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { checkStarClaim } from './checkStarClaim';

interface Props {
  userReward: StarMember;
  reward: StarReward;
  /** The id of the signed-in member. */
  idUser: Id;
  navigateTo: NavigateTo;
  /** Called when the member presses "Get My Stars" in the dialog. The dialog closes, too. */
  onGetStars?: () => void;
  /** Renders the button, with `claim` as its `onPress` handler. */
  children: (claim: () => void) => ReactNode;
}

/** Checks whether the member may claim a reward. If so, opens the screen for claiming it. If not, shows the reason. */
export class StarClaim extends Component<Props, { isRefused: boolean; reason?: string }> {
  state = { isRefused: false, reason: undefined };

  _claim = async () => {
    const { userReward, reward, idUser, navigateTo } = this.props;
    const { route, reason } = await checkStarClaim(userReward, reward, idUser);
    // React only runs this callback while the screen is mounted. So if the member has already closed the screen, no other
    // screen opens.
    this.setState({ isRefused: !route && !!reason, reason }, () => {
      if (route) navigateTo(route, { userReward, selectedReward: reward });
      else if (!reason) alertMessage();
    });
  };

  _close = () => this.setState({ isRefused: false });

  render() {
    const { isRefused, reason } = this.state;
    return (
      <>
        {this.props.children(this._claim)}
        <ModalMessageView
          isCancel
          isVisible={isRefused}
          toggleModal={this._close}
          title="Sorry"
          subtitle={reason}
          buttonPrimaryText="Get My Stars"
          buttonPrimaryBgColor={REDDISH}
          buttonPrimaryAction={this.props.onGetStars}
        />
      </>
    );
  }
}
