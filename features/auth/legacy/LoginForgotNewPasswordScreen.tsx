import { Component } from 'react';

import { postForgotNewPassword } from '@/core/api/endpoints/auth';
import { alertIncomplete } from '@/core/services/alerts/alertIncomplete';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { NavigationService } from '@/core/services/navigationService';
import { HP20 } from '@/core/util/sizes';
import { InputText } from '@/ui/kit/fields/InputText';
import { Form } from '@/ui/kit/forms/Form';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';

import { LegacyPage } from './LegacyPage';

const mapParams = (getParam: GetParam<'LoginForgotNewPasswordScreen'>) => ({
  email: getParam('email', ''),
  forgotten_password_code: getParam('forgotten_password_code', ''),
});

type Params = ReturnType<typeof mapParams>;

const EMPTY = { password: '', confirm_password: '' };
const FIELDS = [
  { name: 'password', label: 'New Password' },
  { name: 'confirm_password', label: 'Confirm New Password' },
] as const;

/** Step 3 of 3 of the older password recovery: choosing a new password. */
class LoginForgotNewPasswordScreen extends Component<EnhancedScreenProps & Params> {
  _onForgotPassword = async ({ formData }: { formData: typeof EMPTY }) => {
    const { email, forgotten_password_code } = this.props;
    const { password, confirm_password } = formData;
    if (!password || !confirm_password) alertIncomplete();
    else if (password !== confirm_password) alertMessage(null, 'Passwords are not the same');
    else if (await sendForm(this.props, postForgotNewPassword, { ...formData, email, forgotten_password_code })) {
      NavigationService.push('MessageScreen', {
        title: 'Success',
        message: 'Password has been saved, please login',
        toReset: 'LoginScreen',
      });
    }
  };

  render() {
    const { isLoading, navigateBack } = this.props;
    return (
      <Form initialValue={EMPTY} onSubmit={this._onForgotPassword}>
        {({ formData, onChange, onSubmit }) => (
          <LegacyPage
            title="New Password"
            gap={HP20}
            isLoading={isLoading}
            onBack={navigateBack}
            action={{ text: 'Change Password', onPress: onSubmit }}
          >
            {FIELDS.map(({ name, label }) => (
              <InputText
                key={name}
                secureTextEntry
                toggleSecureTextEntry
                label={label}
                returnKeyType="done"
                value={formData[name]}
                onChangeText={onChange(name)}
              />
            ))}
          </LegacyPage>
        )}
      </Form>
    );
  }
}

export default _enhancedNavigation<EnhancedScreenProps & Params, Params>(LoginForgotNewPasswordScreen, mapParams);
