import { Component } from 'react';

import { postForgotPassword } from '@/core/api/endpoints/auth';
import { alertIncomplete } from '@/core/services/alerts/alertIncomplete';
import { HP20 } from '@/core/util/sizes';
import { InputText } from '@/ui/kit/fields/InputText';
import { Form } from '@/ui/kit/forms/Form';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';

import { LegacyPage } from './LegacyPage';

const EMPTY = { email: '' };

/** Step 1 of 3 of the older password recovery: requesting the recovery code by e-mail. */
class LoginForgotPasswordScreen extends Component<EnhancedScreenProps> {
  _onForgotPassword = async ({ formData: { email: text } }: { formData: typeof EMPTY }) => {
    // Some keyboards add a space when they complete an e-mail address.
    const typed = text.trim();
    if (!typed) {
      alertIncomplete();
      return;
    }
    const response = await sendForm(this.props, postForgotPassword, { email: typed });
    if (!response) return;
    const email = response.result.email || typed;
    this.props.navigateTo('MessageScreen', {
      title: 'Sent',
      message: `We have sent reset password code to your email (${email}). Please check your email`,
      toScreen: 'LoginForgotInputCodeScreen',
      toScreenParams: { email },
    });
  };

  render() {
    const { isLoading, navigateBack } = this.props;
    return (
      <Form initialValue={EMPTY} onSubmit={this._onForgotPassword}>
        {({ formData, onChange, onSubmit }) => (
          <LegacyPage
            title="Forgot Password"
            gap={HP20}
            isLoading={isLoading}
            onBack={navigateBack}
            action={{ text: 'Send Recovery Code', onPress: onSubmit }}
          >
            <InputText label="Email" returnKeyType="done" value={formData.email} onChangeText={onChange('email')} />
          </LegacyPage>
        )}
      </Form>
    );
  }
}

export default _enhancedNavigation(LoginForgotPasswordScreen);
