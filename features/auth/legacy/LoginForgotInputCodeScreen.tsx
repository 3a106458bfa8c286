import { Component } from 'react';
import { StyleSheet } from 'react-native';

import { postInputForgotPassword } from '@/core/api/endpoints/auth';
import { alertIncomplete } from '@/core/services/alerts/alertIncomplete';
import { WHITE } from '@/core/util/colors';
import { HP20, WP10 } from '@/core/util/sizes';
import { CodeConfirmationInput } from '@/ui/kit/fields/CodeConfirmationInput';
import { Form } from '@/ui/kit/forms/Form';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';

import { LegacyPage } from './LegacyPage';

const mapParams = (getParam: GetParam<'LoginForgotInputCodeScreen'>) => ({ email: getParam('email', '') });

type Params = ReturnType<typeof mapParams>;

const EMPTY = { forgotten_password_code: '' };
const LENGTH = 6;

/** Step 2 of 3 of the older password recovery: entering the code from the e-mail. */
class LoginForgotInputCodeScreen extends Component<EnhancedScreenProps & Params> {
  _onForgotPassword = async ({ formData: { forgotten_password_code } }: { formData: typeof EMPTY }) => {
    const { email, navigateTo } = this.props;
    const sent = { forgotten_password_code, email };
    if (forgotten_password_code.length < LENGTH) alertIncomplete();
    else if (await sendForm(this.props, postInputForgotPassword, sent)) navigateTo('LoginForgotNewPasswordScreen', sent);
  };

  render() {
    const { isLoading, navigateBack } = this.props;
    return (
      <Form initialValue={EMPTY} onSubmit={this._onForgotPassword}>
        {({ formData, onChange, onSubmit }) => (
          <LegacyPage
            title={'Input Your\nForgot Password Code'}
            gap={HP20}
            isLoading={isLoading}
            onBack={navigateBack}
            action={{ text: 'Continue', onPress: onSubmit }}
          >
            <CodeConfirmationInput
              codeLength={LENGTH}
              size={WP10}
              inputPosition="center"
              codeInputStyle={styles.digit}
              value={formData.forgotten_password_code}
              onCodeChange={onChange('forgotten_password_code')}
            />
          </LegacyPage>
        )}
      </Form>
    );
  }
}

export default _enhancedNavigation<EnhancedScreenProps & Params, Params>(LoginForgotInputCodeScreen, mapParams);

const styles = StyleSheet.create({ digit: { color: WHITE } });
