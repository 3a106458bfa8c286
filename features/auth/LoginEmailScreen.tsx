import { Component } from 'react';
import { StyleSheet } from 'react-native';
import { connect } from 'react-redux';

import { postCheckEmail, postLogin } from '@/core/api/endpoints/auth';
import { outcomeOf } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import type { RootState } from '@/core/store/rootReducer';
import { LIPSTICK_TWO, PALE_BLUE, PALE_WHITE, SHIP_GREY } from '@/core/util/colors';
import { WP3, WP5, WP8, WP80 } from '@/core/util/sizes';
import { isEmailValid } from '@/core/util/validators';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Container } from '@/ui/kit/screen/Container';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { AuthField } from './AuthField';
import { AuthHeader } from './AuthHeader';
import { continueSignIn } from './continueSignIn';
import { EmailField } from './EmailField';
import { KeyboardStateSync } from './KeyboardStateSync';
import { QuestionLink } from './QuestionLink';
import { RegisterStepLayout } from './register/RegisterStepLayout';
import { StepTitle } from './register/StepTitle';

interface Props extends EnhancedScreenProps {
  keyboardVisible: boolean;
}

/** An error message, and the text of a link that helps to solve the problem. */
type FieldError = readonly [text: string, link: string];

interface State {
  email: string;
  password: string;
  emailError: FieldError | null;
  passwordError: FieldError | null;
}

class LoginEmailScreen extends Component<Props, State> {
  state: State = { email: '', password: '', emailError: null, passwordError: null };

  _changeEmail = (email: string) => this.setState({ email, emailError: null });

  _changePassword = (password: string) => this.setState({ password, passwordError: null });

  _openRegistration = () => this.props.navigateTo('RegisterV3');

  _openRecovery = () => this.props.navigateTo('ForgotPasswordScreen');

  onSubmit = async () => {
    const { password } = this.state;
    // Some keyboards add a space when they complete an e-mail address.
    const email = this.state.email.trim();
    if (!isEmailValid(email)) {
      this.setState({ emailError: ['Email belum terdaftar.', 'Daftar sekarang!'] });
      return;
    }
    this.props.setLoading(true);
    try {
      const response = await sendRequest(postLogin, { email, password });
      if (this.props.isUnmounted()) return;
      // If the e-mail address or the password is wrong, `status` is "failed". `code` isn't checked, because it can be the
      // same for other errors.
      if (response.status === 'failed') await this._showError(email);
      else await continueSignIn(response, this.props, { isByEmail: true });
    } finally {
      this.props.setLoading(false);
    }
  };

  /**
   * Shows the error below the field that is wrong. The response to the sign-in doesn't say whether this is the e-mail address
   * or the password. So check first whether the address has an account.
   */
  async _showError(email: string) {
    const emailCheck = await sendRequest(postCheckEmail, { email });
    if (this.props.isUnmounted()) return;
    if (outcomeOf(emailCheck) === 'none') alertMessage();
    else if (emailCheck.status === 'success') this.setState({ passwordError: ['Password kamu salah.', 'Lupa password?'] });
    else this.setState({ emailError: ['Email belum terdaftar.', 'Daftar Sekarang!'] });
  }

  _renderError(error: FieldError | null, input: string, onPress: () => void) {
    if (!error || !input) return null;
    const [text, link] = error;
    return (
      <Touchable opacity={0.6} onPress={onPress}>
        <Text size="tiny" color={LIPSTICK_TWO}>
          {`${text} `}
          <Text size="tiny" color={LIPSTICK_TWO} style={styles.underlined}>
            {link}
          </Text>
        </Text>
      </Touchable>
    );
  }

  render() {
    const { isLoading, navigateBack, keyboardVisible } = this.props;
    const { email, password, emailError, passwordError } = this.state;
    const isComplete = email !== '' && password !== '';
    return (
      <Container
        colors={[PALE_WHITE, PALE_WHITE]}
        isLoading={isLoading}
        renderHeader={() => <AuthHeader title="Continue With Email" onBack={navigateBack} />}
      >
        <KeyboardStateSync />
        <RegisterStepLayout>
          <StepTitle title="Welcome back!" subtitle="Log in to Connect, Interact & Collaborate" />
          <EmailField
            value={email}
            onChangeText={this._changeEmail}
            error={this._renderError(emailError, email, this._openRegistration)}
          />
          <AuthField
            isSecret
            label="Password"
            value={password}
            onChangeText={this._changePassword}
            placeholder="Tuliskan password"
            autoComplete="current-password"
            returnKeyType="go"
            onSubmitEditing={() => isComplete && !isLoading && void this.onSubmit()}
            error={this._renderError(passwordError, password, this._openRecovery)}
          />
          {passwordError ? null : (
            <Touchable opacity={0.6} style={styles.forgotten} onPress={this._openRecovery}>
              <Text size="xmini" weight={400} color={SHIP_GREY}>
                Lupa password?
              </Text>
            </Touchable>
          )}
          <MainButton
            text="Log In"
            disabled={!isComplete || isLoading}
            style={{ marginTop: passwordError ? WP8 : WP3 }}
            onPress={() => void this.onSubmit()}
          />
        </RegisterStepLayout>
        {keyboardVisible ? null : (
          <QuestionLink
            question="Belum punya akun?"
            link="Daftar disini"
            style={styles.bottom}
            onPress={this._openRegistration}
          />
        )}
      </Container>
    );
  }
}

const styles = StyleSheet.create({
  underlined: { textDecorationLine: 'underline' },
  forgotten: { alignSelf: 'flex-end', marginTop: -WP3, paddingVertical: WP3 },
  bottom: { alignSelf: 'center', width: WP80, paddingVertical: WP5, borderTopWidth: 1, borderTopColor: PALE_BLUE },
});

export default connect((state: RootState) => ({ keyboardVisible: state.helper.keyboard.visible }))(
  _enhancedNavigation(LoginEmailScreen),
);
