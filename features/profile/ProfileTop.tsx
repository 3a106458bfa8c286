import { Component } from 'react';

import { postUploadCoverImage } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { openMembership } from '@/core/services/openMembership';
import { Tabs } from '@/ui/kit/tabs/Tabs';

import { MemberActions, OwnActions } from './ProfileActions';
import type { FollowProps } from './ProfileActions';
import type { ProfileKind } from './profileKind';
import { ProfileTab } from './ProfileTab';
import type { ProfileTabProps } from './ProfileTab';

interface Props extends ProfileTabProps, Pick<FollowProps, 'following' | 'onFollow'> {
  kind: ProfileKind;
  /** The index of the selected tab. */
  index: number;
  onIndexChange: (index: number) => void;
  /** Loads the whole profile again. */
  getProfile: () => unknown;
  /** True if the dialog for the free trial is open at first. */
  shouldShowTrialModal: boolean;
}

interface State {
  uploadingCover: boolean;
  /** False after the member has closed the banner for the free trial or started the trial. */
  shouldShowTrial: boolean;
  shouldShowTrialModal: boolean;
}

/** Everything on a profile that is above the posts: the header, the buttons, and the tabs with their content. */
export class ProfileTop extends Component<Props, State> {
  state: State = {
    uploadingCover: false,
    shouldShowTrial: true,
    shouldShowTrialModal: this.props.shouldShowTrialModal,
  };

  _onSubscribe = () => openMembership(this.props.navigateTo, 'profile');

  _onEditProfile = () => this.props.navigateTo(this.props.kind.form);

  _onUploadCover = async (cover_image: string) => {
    const { refreshDetail, userData } = this.props;
    this.setState({ uploadingCover: true });
    const response = await sendRequest(postUploadCoverImage, { id_user: userData.id_user, cover_image });
    if (isAccepted(response)) await refreshDetail();
    this.setState({ uploadingCover: false });
    if (!isAccepted(response)) alertMessage(null, response.message);
  };

  _showTrialModal = () => this.setState({ shouldShowTrialModal: true });

  _hideTrialModal = () => this.setState({ shouldShowTrialModal: false });

  _closeTrial = () => this.setState({ shouldShowTrial: false });

  _renderActions() {
    const { kind, page, isMine, userData, navigateTo, following, onFollow } = this.props;
    if (isMine) {
      const isOffered = kind.hasContent && page.accountType === 'free';
      return (
        <OwnActions
          onSubscribe={isOffered ? this._onSubscribe : undefined}
          onEdit={this._onEditProfile}
          color={kind.buttonColor}
        />
      );
    }
    return (
      <MemberActions
        profile={page.profile}
        userData={userData}
        navigateTo={navigateTo}
        following={following}
        onFollow={onFollow}
        color={kind.buttonColor}
      />
    );
  }

  _renderTab = (tab: number) =>
    this.props.kind.hasContent && (
      <ProfileTab {...this.props} index={tab} onSubscribe={this._onSubscribe} showTrialModal={this._showTrialModal} />
    );

  render() {
    const { kind, page, isMine, navigateTo, getProfile, index, onIndexChange } = this.props;
    return (
      <>
        <kind.Header
          {...this.state}
          profile={page.profile}
          isMine={isMine}
          navigateTo={navigateTo}
          getProfile={getProfile}
          editProfile={this._onEditProfile}
          uploadCover={this._onUploadCover}
          showTrialModal={this._showTrialModal}
          hideTrialModal={this._hideTrialModal}
          onTrialClosed={this._closeTrial}
        />
        {this._renderActions()}
        <Tabs
          fitsPage
          noSwipe
          variant="profile"
          tabs={kind.tabs}
          index={index}
          onIndexChange={onIndexChange}
          renderPage={this._renderTab}
        />
      </>
    );
  }
}
