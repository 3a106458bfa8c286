import { Component } from 'react';
import { StyleSheet } from 'react-native';

import { postForgotNewPassword } from '@/core/api/endpoints/auth';
import { outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { STANDARD_ALERT } from '@/core/services/alerts/standardAlert';
import { KEY_FORGOT_PASSWROD_EMAIL } from '@/core/storage/keys';
import { getLocalStorage } from '@/core/storage/localStorage';
import { SHIP_GREY } from '@/core/util/colors';
import { HP5, WP4 } from '@/core/util/sizes';
import { isEmailValid } from '@/core/util/validators';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { InfoDialog } from '@/ui/kit/dialogs/InfoDialog';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { Text } from '@/ui/kit/texts/Text';

import { AuthField } from '../AuthField';

import { MessageDialog } from './MessageDialog';
import { PasswordPage } from './PasswordPage';

interface Props extends EnhancedScreenProps {
  forgotten_password_code: string;
}

interface State {
  password: string;
  password_confirmation: string;
  errorPassword: string | null;
  errorConfirmPassword: string | null;
  errorMessage: string | null;
  isSuccess: boolean;
}

const MIN_PASSWORD_LENGTH = 6;
const SUCCESS = {
  image: require('@/assets/icons/icSuccesLarge.png'),
  title: 'Password berhasil diubah',
  content: 'Password baru telah aktif,\nsilahkan Log in kembali. ',
  cta: 'Lanjutkan',
};

class ResetPasswordScreen extends Component<Props, State> {
  state: State = {
    password: '',
    password_confirmation: '',
    errorPassword: null,
    errorConfirmPassword: null,
    errorMessage: null,
    isSuccess: false,
  };

  _changePassword = (password: string) => this.setState({ password, errorPassword: null });

  _changeConfirmation = (password_confirmation: string) => this.setState({ password_confirmation, errorConfirmPassword: null });

  _closeMessage = () => this.setState({ errorMessage: null });

  loginNow = () => {
    this.props.navigateTo('LoginScreen', undefined, 'popTo');
    this.props.navigateTo('LoginEmailScreen');
  };

  onSubmit = async () => {
    const { password, password_confirmation: confirm_password } = this.state;
    const email = (await getLocalStorage(KEY_FORGOT_PASSWROD_EMAIL).catch(() => null)) ?? '';
    if (!isEmailValid(email)) this.setState({ errorMessage: 'Incorrect email address' });
    else if (password.length < MIN_PASSWORD_LENGTH) this.setState({ errorPassword: 'Minimal 6 karakter' });
    else if (confirm_password !== password) this.setState({ errorConfirmPassword: 'Password tidak sesuai' });
    else await this._send({ email, password, confirm_password });
  };

  async _send(entries: { email: string; password: string; confirm_password: string }) {
    const sent = { ...entries, forgotten_password_code: this.props.forgotten_password_code };
    const response = await sendForm(this.props, postForgotNewPassword, sent, { onFailure: this._showError });
    if (response) this.setState({ isSuccess: true });
  }

  _showError = (response: ApiResult) => {
    if (outcomeOf(response) === 'refused') this.setState({ errorMessage: response.message || STANDARD_ALERT.text });
    else alertMessage(null, response.message);
  };

  render() {
    const { navigateBack, isLoading } = this.props;
    const { password, password_confirmation, errorPassword, errorConfirmPassword, errorMessage, isSuccess } = this.state;
    const isReady = password !== '' && password_confirmation !== '' && !isLoading;
    // If the member closes the success message with the back button, the form is visible again. Its button "Ubah Password"
    // (change password) then opens the sign-in, because the service doesn't accept the same recovery code a second time.
    const submit = isSuccess ? this.loginNow : () => void this.onSubmit();
    return (
      <PasswordPage header="Password Baru" title="Buat password baru" isLoading={isLoading} onBack={navigateBack}>
        <BackGuard />
        <Text size="mini" color={SHIP_GREY} style={styles.hint}>
          Tuliskan password kamu minimal 6 karakter
        </Text>
        <AuthField
          isSecret
          label="Password Baru"
          value={password}
          onChangeText={this._changePassword}
          autoComplete="new-password"
          error={errorPassword}
        />
        <AuthField
          isSecret
          label="Konfirmasi Password"
          value={password_confirmation}
          onChangeText={this._changeConfirmation}
          autoComplete="new-password"
          returnKeyType="go"
          onSubmitEditing={() => isReady && submit()}
          error={errorConfirmPassword}
        />
        <MainButton text="Ubah Password" disabled={!isReady} style={styles.button} onPress={submit} />
        <MessageDialog message={errorMessage} onClose={this._closeMessage} />
        {isSuccess ? <InfoDialog isVisible closeOnBackdrop template={SUCCESS} onPress={this.loginNow} /> : null}
      </PasswordPage>
    );
  }
}

const styles = StyleSheet.create({
  hint: { marginBottom: HP5 },
  button: { marginTop: WP4 },
});

export default _enhancedNavigation(ResetPasswordScreen, (getParam: GetParam<'ResetPasswordScreen'>) => ({
  forgotten_password_code: getParam('forgotten_password_code', ''),
}));
