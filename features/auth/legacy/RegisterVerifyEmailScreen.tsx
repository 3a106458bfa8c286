import { Component } from 'react';

import { mailboxOf } from '@/core/services/opening/goToMailbox';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { WHITE } from '@/core/util/colors';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { Text } from '@/ui/kit/texts/Text';

import { pollEmailVerification } from '../pollEmailVerification';

import { LegacyPage } from './LegacyPage';

const POLL_INTERVAL_MS = 5000;

/** A step of the oldest registration (version 1). This screen waits until the member has verified their e-mail address. */
class RegisterVerifyEmailScreen extends Component<MemberScreenProps> {
  componentDidMount() {
    this.props.addCleanups(
      pollEmailVerification({
        intervalMs: POLL_INTERVAL_MS,
        // Another screen may be in front, for example the message after a success.
        getId: () => (this.props.isInFront() ? this.props.userData.id_user : undefined),
        onVerified: this._showSuccess,
      }),
    );
  }

  _showSuccess = () => {
    this.props.navigateTo('MessageScreen', {
      initialLoaded: true,
      title: 'Success',
      message:
        "You're now verified and your account ready to be used! You can go back to velumo app and continue the registration",
      toScreen: 'RegisterGenreInterestScreen',
      toScreenParams: { initialLoaded: true },
    });
  };

  render() {
    const {
      isLoading,
      userData: { full_name: name = '', email = '' },
    } = this.props;
    return (
      <LegacyPage
        title="Verify your Email"
        text={
          <>
            {`${name}, to start using your Velumo, we need to verify your email ID`}
            <Text weight={600} color={WHITE}>{` ${email}`}</Text>
          </>
        }
        isLoading={isLoading}
        action={{ text: 'Verify Email', onPress: () => NavigateToInternalBrowser({ url: mailboxOf(email) }) }}
      />
    );
  }
}

export default memberScreen(RegisterVerifyEmailScreen);
