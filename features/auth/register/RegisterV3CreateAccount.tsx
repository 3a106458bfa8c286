import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { postCheckEmail } from '@/core/api/endpoints/auth';
import { outcomeOf } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { createAccount } from '@/core/services/changes/createEndpoints';
import type { RootState } from '@/core/store/rootReducer';
import { isEmailValid } from '@/core/util/validators';
import { ActionPopup } from '@/ui/kit/dialogs/ActionPopup';

import { AuthField } from '../AuthField';
import { EmailField } from '../EmailField';

import { RegisterStepButtons } from './RegisterStepButtons';
import { RegisterStepLayout } from './RegisterStepLayout';
import { registrationData, setData, setStep } from './registration';
import { sendStep } from './sendStep';
import { STEP } from './steps';
import { StepTitle } from './StepTitle';

interface Props {
  isFocused: boolean;
  email: string;
  password: string;
  performHttp: boolean;
}

interface State {
  /**
   * True after a tap on "Buat Akun" (create account). The app then checks whether the e-mail address already has an account.
   * If it has none, a popup asks the member whether to create one.
   */
  isSubmitted: boolean;
  /**
   * The latest e-mail address that had no account when it was checked. Don't check this address again. If the account was
   * created since then, but the response was lost, the check would report the address as taken.
   */
  freeEmail: string | null;
  emailError: string | null;
  passwordError: string | null;
}

const MIN_PASSWORD_LENGTH = 6;
const EMAIL_CHECK_DELAY_MS = 750;
const EMAIL_TAKEN = 'Email telah digunakan. Gunakan email lainnya';
const INITIAL_STATE: State = { isSubmitted: false, freeEmail: null, emailError: null, passwordError: null };

class CreateAccount extends PureComponent<Props, State> {
  state: State = INITIAL_STATE;

  _checkTimer?: ReturnType<typeof setTimeout>;

  componentDidUpdate({ isFocused }: Props) {
    if (isFocused && !this.props.isFocused) this.setState(INITIAL_STATE);
  }

  componentWillUnmount() {
    clearTimeout(this._checkTimer);
  }

  _changeEmail = (text: string) => {
    // Some keyboards add a space when they complete an e-mail address.
    const email = text.trim();
    this.setState({ emailError: null, isSubmitted: false });
    setData({ email });
    clearTimeout(this._checkTimer);
    if (isEmailValid(email)) this._checkTimer = setTimeout(() => void this.checkEmail(), EMAIL_CHECK_DELAY_MS);
  };

  _changePassword = (password: string) => {
    const isShort = password !== '' && password.length < MIN_PASSWORD_LENGTH;
    this.setState({ passwordError: isShort ? 'Password minimal 6 karakter' : null });
    setData({ password });
  };

  checkEmail = async () => {
    const { email } = this.props;
    clearTimeout(this._checkTimer);
    if (!email || email === this.state.freeEmail) return;
    if (!isEmailValid(email)) {
      this.setState({ emailError: 'Email belum sesuai, mohon periksa kembali.', isSubmitted: false });
      return;
    }
    const response = await sendRequest(postCheckEmail, { email });
    if (email !== this.props.email) return;
    if (response.status === 'success') {
      this.setState({ emailError: EMAIL_TAKEN, isSubmitted: false });
    } else if (outcomeOf(response) !== 'none') {
      this.setState({ emailError: null, freeEmail: email });
    } else if (this.state.isSubmitted) {
      this.setState({ isSubmitted: false }, () => alertMessage());
    }
  };

  onSubmit = () => {
    this.setState({ isSubmitted: true });
    void this.checkEmail();
  };

  _cancel = () => this.setState({ isSubmitted: false });

  _create = async () => {
    const { email, password } = this.props;
    const { id_user } = registrationData();
    this.setState({ isSubmitted: false });
    const existingAccount = id_user ? { id_user } : {};
    const response = await sendStep(createAccount, { email, password, ...existingAccount }, this._showError);
    if (!response) return;
    const { id_user: newId } = response.result;
    if (!newId) {
      alertMessage(null, response.message);
      return;
    }
    setData({ id_user: newId });
    setStep(STEP.verification);
  };

  _showError = (message: string): boolean => {
    if (/already/i.test(message)) {
      this.setState({ emailError: 'Your email address has been used', freeEmail: null });
    } else if (/character/i.test(message)) {
      this.setState({ passwordError: 'Password must be at least 6 characters long' });
    } else {
      return false;
    }
    return true;
  };

  render() {
    const { email, password, performHttp } = this.props;
    const { isSubmitted, freeEmail, emailError, passwordError } = this.state;
    const isFree = freeEmail === email;
    const isChecking = isSubmitted && !isFree;
    const isComplete = email !== '' && password !== '' && !emailError && !passwordError;
    return (
      <RegisterStepLayout>
        <StepTitle title="Buat akun" subtitle="Buat akunmu dan mulai berkolaborasi" />
        <View style={performHttp && styles.waiting}>
          <EmailField
            value={email}
            onChangeText={this._changeEmail}
            onBlur={() => void this.checkEmail()}
            editable={!performHttp}
            error={email && emailError}
          />
          <AuthField
            isSecret
            label="Password"
            value={password}
            onChangeText={this._changePassword}
            placeholder="Tuliskan password"
            autoComplete="new-password"
            returnKeyType="go"
            onSubmitEditing={() => isComplete && !isChecking && !performHttp && this.onSubmit()}
            editable={!performHttp}
            error={password && passwordError}
          />
        </View>
        <RegisterStepButtons text="Buat Akun" isComplete={isComplete} onPress={this.onSubmit} isBusy={isChecking} />
        <ActionPopup
          visible={isSubmitted && isFree}
          title={`Lanjutkan buat akun dengan ${email}`}
          subtitle="Belum ada akun yang menggunakan email ini"
          primary={{ text: 'Ya, Lanjutkan', onPress: () => void this._create() }}
          secondary={{ text: 'Batalkan', onPress: this._cancel }}
        />
      </RegisterStepLayout>
    );
  }
}

const styles = StyleSheet.create({ waiting: { opacity: 0.6 } });

export const RegisterV3CreateAccount = connect(({ register: { behaviour, data } }: RootState) => ({
  isFocused: behaviour.step === STEP.account,
  performHttp: behaviour.performHttp,
  email: data.email ?? '',
  password: data.password ?? '',
}))(CreateAccount);
