import { Component } from 'react';
import { StyleSheet } from 'react-native';

import { postForgotPassword } from '@/core/api/endpoints/auth';
import type { ApiResult } from '@/core/api/envelope';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { KEY_FORGOT_PASSWROD_EMAIL } from '@/core/storage/keys';
import { setLocalStorage } from '@/core/storage/localStorage';
import { WP4 } from '@/core/util/sizes';
import { isEmailValid } from '@/core/util/validators';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';

import { EmailField } from '../EmailField';

import { MessageDialog } from './MessageDialog';
import { PasswordPage } from './PasswordPage';
import { RecoveryCode } from './RecoveryCode';

interface State {
  email: string;
  emailSent: boolean;
  /** True after the service has found no account for the e-mail address. While it is true, a dialog reports this. */
  isEmailUnknown: boolean;
}

const isNotFound = ({ message }: ApiResult) => message?.toLowerCase().includes('not found') ?? false;

/** Asks for the e-mail address of the account, and then for the recovery code that was sent to this address. */
class ForgotPasswordScreen extends Component<EnhancedScreenProps, State> {
  state: State = { email: '', emailSent: false, isEmailUnknown: false };

  _change = (email: string) => this.setState({ email });

  _closeMessage = () => this.setState({ isEmailUnknown: false });

  _register = () => {
    const { popToTop, navigateTo } = this.props;
    this._closeMessage();
    popToTop();
    navigateTo('RegisterV3');
  };

  _getEmail = () => this.state.email.trim();

  _showError = (response: ApiResult) => {
    if (isNotFound(response)) this.setState({ isEmailUnknown: true });
    else alertMessage(null, response.message);
  };

  onSubmit = async () => {
    const email = this._getEmail();
    const response = await sendForm(this.props, postForgotPassword, { email }, { onFailure: this._showError });
    if (!response) return;
    if (isNotFound(response)) {
      this._showError(response);
      return;
    }
    try {
      // The request for the new password needs this e-mail address, even if the app was restarted in the meantime.
      await setLocalStorage(KEY_FORGOT_PASSWROD_EMAIL, email);
      this.setState({ emailSent: true });
    } catch (error) {
      ErrorReporter.notify(error);
      alertMessage();
    }
  };

  render() {
    const { navigateBack, isLoading, setLoading, navigateTo } = this.props;
    const { email, emailSent, isEmailUnknown } = this.state;
    const page = { header: 'Lupa Password', isLoading, onBack: navigateBack };
    if (emailSent) {
      return (
        <PasswordPage {...page} title="Silakan cek email kamu">
          <RecoveryCode
            label="Input Recovery Code"
            getEmail={this._getEmail}
            setLoading={setLoading}
            navigateTo={navigateTo}
            isLoading={isLoading}
          />
        </PasswordPage>
      );
    }
    const isReady = isEmailValid(email.trim()) && !isLoading;
    return (
      <PasswordPage {...page} title="Lupa Password?">
        <EmailField
          value={email}
          onChangeText={this._change}
          returnKeyType="send"
          onSubmitEditing={() => isReady && void this.onSubmit()}
        />
        <MainButton text="Send Recovery Email" disabled={!isReady} style={styles.button} onPress={() => void this.onSubmit()} />
        <MessageDialog
          message={isEmailUnknown ? 'Sorry, can’t find your account' : null}
          cancelText="Sign Up"
          onCancel={this._register}
          onClose={this._closeMessage}
        />
      </PasswordPage>
    );
  }
}

const styles = StyleSheet.create({ button: { marginTop: WP4 } });

export default _enhancedNavigation(ForgotPasswordScreen);
