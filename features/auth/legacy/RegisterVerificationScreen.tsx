import { Component } from 'react';
import { StyleSheet } from 'react-native';

import { postVerificationLink } from '@/core/api/endpoints/auth';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { HP2 } from '@/core/util/sizes';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { Text } from '@/ui/kit/texts/Text';

import { pollEmailVerification } from '../pollEmailVerification';
import { startCountdown } from '../startCountdown';

import { closeSignIn } from './closeSignIn';
import { LegacyPage } from './LegacyPage';

const mapParams = (getParam: GetParam<'RegisterVerificationScreen'>) => ({ initialLoaded: getParam('initialLoaded', false) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params & { navigation: ScreenNavigation };

const RESEND_DELAY_S = 10;
const POLL_INTERVAL_MS = 5000;

/**
 * The last step of the older registration (version 2). Only members who registered by e-mail see it. The screen closes by
 * itself when the member has opened the link in the verification e-mail.
 */
class RegisterVerificationScreen extends Component<Props, { counter: number }> {
  state = { counter: 0 };

  _cancelCountdown?: () => void;

  componentDidMount() {
    this.props.addCleanups(
      pollEmailVerification({
        intervalMs: POLL_INTERVAL_MS,
        getId: () => this.props.userData.id_user,
        onVerified: () => closeSignIn(this.props.navigation),
      }),
    );
  }

  componentWillUnmount() {
    this._cancelCountdown?.();
  }

  _send = async () => {
    const { email = '' } = this.props.userData;
    this.setState({ counter: RESEND_DELAY_S });
    if (!(await sendForm(this.props, postVerificationLink, { email, verified_by: 'mobile' }))) {
      this.setState({ counter: 0 });
      return;
    }
    alertMessage('Verify Your Email', 'Check your email inbox now');
    this._cancelCountdown = startCountdown(RESEND_DELAY_S, (counter) => this.setState({ counter }));
  };

  render() {
    const { initialLoaded, isLoading, userData } = this.props;
    const { counter } = this.state;
    return (
      <LegacyPage
        variant="plain"
        title="Verify Your Email"
        text="You're almost done! Click the button bellow to send verification link to your email"
        blocksBack={initialLoaded}
        isLoading={isLoading}
        action={{ text: 'Send verification link', isEnabled: counter === 0, onPress: this._send }}
        footer={
          counter > 0 && (
            <Text centered size="mini" color={SHIP_GREY} style={styles.rest}>
              {`You can send verification link on (${counter}s)`}
            </Text>
          )
        }
      >
        <Text centered size="mini" color={SHIP_GREY} style={styles.address}>
          Your email is
        </Text>
        <Text centered weight={500} color={GUN_METAL}>
          {userData.email}
        </Text>
      </LegacyPage>
    );
  }
}

export default memberScreen<Props, Params>(RegisterVerificationScreen, mapParams);

const styles = StyleSheet.create({ address: { marginTop: HP2 }, rest: { marginTop: HP2 } });
