import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { postRegisterV3SendVerificationEmail } from '@/core/api/endpoints/auth';
import { goToMailbox } from '@/core/services/opening/goToMailbox';
import type { RootState } from '@/core/store/rootReducer';
import { PALE_BLUE, REDDISH, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { HP5, WP1, WP4, WP6 } from '@/core/util/sizes';
import { ActionPopup } from '@/ui/kit/dialogs/ActionPopup';
import { Image } from '@/ui/kit/pictures/Image';

import { QuestionLink } from '../QuestionLink';
import { startCountdown } from '../startCountdown';

import { RegisterStepButtons } from './RegisterStepButtons';
import { RegisterStepLayout } from './RegisterStepLayout';
import { setData, setStep } from './registration';
import { sendStep } from './sendStep';
import { STEP } from './steps';
import { StepTitle } from './StepTitle';

const LETTER = require('@/assets/images/emailVerification.png');
const RESEND_DELAY_S = 30;

interface Props {
  isFocused: boolean;
  email: string;
}

interface State {
  modalVisible: boolean;
  countdown: number;
}

/**
 * The page from which the member requests a verification e-mail. `RegisterV3` checks whether the address is verified, and
 * then opens the next page.
 */
class VerifyEmail extends PureComponent<Props, State> {
  state: State = { modalVisible: false, countdown: 0 };

  _cancelCountdown?: () => void;

  componentDidUpdate({ isFocused }: Props) {
    if (isFocused && !this.props.isFocused) this.setState({ modalVisible: false });
  }

  componentWillUnmount() {
    this._cancelCountdown?.();
  }

  _send = async () => {
    const { email } = this.props;
    const accepted = await sendStep(postRegisterV3SendVerificationEmail, { email, verified_by: 'mobile' });
    // During the request, the address may have been verified. The next page is then already open.
    if (!accepted || !this.props.isFocused) return;
    this.setState({ modalVisible: true });
    this._cancelCountdown?.();
    this._cancelCountdown = startCountdown(RESEND_DELAY_S, (countdown) => this.setState({ countdown }));
  };

  onResetRegistration = () => {
    setData({ email: null, password: null, id_user: null });
    setStep(STEP.account);
  };

  render() {
    const { email } = this.props;
    const { modalVisible, countdown } = this.state;
    const resend = countdown
      ? {
          text: `Kirim ulang verifikasi (00:${String(countdown).padStart(2, '0')})`,
          textColor: SHIP_GREY_CALM,
          style: styles.counting,
        }
      : { text: 'Kirim ulang verifikasi ', textColor: REDDISH, style: styles.again, onPress: () => void this._send() };
    return (
      <RegisterStepLayout>
        <Image source={LETTER} size="ultraMassive" style={styles.picture} />
        <StepTitle centered title="Verifikasi Email" subtitle={`Kami akan mengirim verifikasi email ke\n${email}`} />
        <View style={styles.send}>
          <RegisterStepButtons isComplete={email !== ''} text="Kirim Verifikasi" onPress={() => void this._send()} />
        </View>
        <ActionPopup
          visible={modalVisible}
          title="Email verifikasi telah terkirim"
          subtitle="Kami telah mengirimkan email akun verifikasi melalui email kamu. "
          primary={{ text: 'Buka Email', onPress: () => void goToMailbox(email) }}
          secondary={{ backgroundColor: WHITE, ...resend }}
          customFooter={
            <QuestionLink
              question="Terjadi kesalahan?"
              link="Ulangi Pendaftaran"
              style={styles.restart}
              onPress={this.onResetRegistration}
            />
          }
        />
      </RegisterStepLayout>
    );
  }
}

const styles = StyleSheet.create({
  picture: { marginTop: HP5, marginBottom: WP6 },
  send: { alignSelf: 'center' },
  counting: { borderWidth: 1, borderColor: PALE_BLUE },
  again: { borderWidth: 1, borderColor: REDDISH },
  restart: { alignSelf: 'stretch', padding: WP4, marginTop: WP1, borderTopWidth: 1, borderTopColor: PALE_BLUE },
});

export const RegisterV3VerifyEmail = connect(({ register: { behaviour, data } }: RootState) => ({
  isFocused: behaviour.step === STEP.verification,
  email: data.email ?? '',
}))(VerifyEmail);
