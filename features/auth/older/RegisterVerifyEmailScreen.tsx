import { Component } from 'react';

import { mailboxOf } from '@/core/services/goToMailbox';
import { NavigateToInternalBrowser } from '@/core/services/NavigateToInternalBrowser';
import { WHITE } from '@/core/util/colors';
import { memberScreen } from '@/ui/kit/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/memberScreen';
import { Text } from '@/ui/kit/Text';

import { watchEmail } from '../watchEmail';
import { OlderPage } from './OlderPage';

const POLL = 5000;

/** The oldest registration waits here for a verified address. */
class RegisterVerifyEmailScreen extends Component<MemberScreenProps> {
  _stopWatch?: () => void;

  componentDidMount() {
    this._stopWatch = watchEmail({ every: POLL, getId: () => this.props.userData.id_user, onVerified: this._goOn });
  }

  componentWillUnmount() {
    this._stopWatch?.();
  }

  _goOn = () => {
    this._stopWatch?.();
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
    const { isLoading, userData: { full_name: name = '', email = '' } } = this.props;
    return (
      <OlderPage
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
