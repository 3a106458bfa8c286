import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextInput } from 'react-native';

import { postCheckRecoveryCode } from '@/core/api/endpoints/auth';
import { outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { SHIP_GREY } from '@/core/util/colors';
import { HP5, WP1 } from '@/core/util/sizes';
import { isEmailValid } from '@/core/util/validators';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { CodeConfirmationInput } from '@/ui/kit/fields/CodeConfirmationInput';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { Text } from '@/ui/kit/texts/Text';

import { authStyles } from '../authStyles';

import { MessageDialog } from './MessageDialog';

interface Props extends Pick<EnhancedScreenProps, 'setLoading' | 'navigateTo' | 'isLoading'> {
  label: string;
  /** Returns the e-mail address to which the recovery code was sent. */
  getEmail: () => Promise<string | null> | string;
  /**
   * Uses the older design: each digit is underlined, and there is no button. The recovery code is sent after the last digit.
   */
  isLegacy?: boolean;
}

interface State {
  recoveryCode: string;
  errorMessage: string | null;
}

const LENGTH = 6;
/** The `code` of the response if the recovery code is wrong. */
const WRONG_CODE = 500;

/**
 * The field for the code from the recovery e-mail. If the service accepts the code, the screen for the new password opens.
 */
export class RecoveryCode extends Component<Props, State> {
  state: State = { recoveryCode: '', errorMessage: null };

  readonly _field = createRef<TextInput>();

  _change = (recoveryCode: string) => this.setState({ recoveryCode });

  _closeMessage = () => this.setState({ errorMessage: null }, () => this._field.current?.focus());

  _showError = (response: ApiResult) => {
    if (outcomeOf(response) === 'refused' && Number(response.code) === WRONG_CODE) {
      this.setState({ errorMessage: 'Incorrect recovery code', recoveryCode: '' }, () => this._field.current?.focus());
    } else {
      alertMessage(null, response.message);
    }
  };

  onSubmitCode = async (forgotten_password_code: string) => {
    const { navigateTo, getEmail } = this.props;
    const email = (await getEmail()) ?? '';
    if (!isEmailValid(email)) {
      this.setState({ errorMessage: 'Incorrect email address' });
      return;
    }
    const sent = { email, forgotten_password_code };
    const response = await sendForm(this.props, postCheckRecoveryCode, sent, { onFailure: this._showError });
    if (response) navigateTo('ResetPasswordScreen', { forgotten_password_code });
  };

  render() {
    const { label, isLegacy = false, isLoading } = this.props;
    const { recoveryCode, errorMessage } = this.state;
    return (
      <View>
        <Text size="xmini" weight={500} color={SHIP_GREY} style={authStyles.label}>
          {label}
        </Text>
        <CodeConfirmationInput
          autoFocus
          innerRef={this._field}
          codeLength={LENGTH}
          keyboardType="number-pad"
          className={isLegacy ? 'border-b' : 'border-box'}
          style={styles.code}
          value={recoveryCode}
          onCodeChange={this._change}
          onFulfill={isLegacy ? (code) => void this.onSubmitCode(code) : undefined}
        />
        {isLegacy ? null : (
          <MainButton
            text="Next"
            disabled={recoveryCode.length !== LENGTH || isLoading}
            style={styles.button}
            onPress={() => void this.onSubmitCode(recoveryCode)}
          />
        )}
        <MessageDialog message={errorMessage} onClose={this._closeMessage} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // Cancels the margins at both ends of the row of boxes, so that the row is as wide as the button below it.
  code: { marginTop: WP1, marginHorizontal: -WP1 },
  button: { marginTop: HP5 },
});
