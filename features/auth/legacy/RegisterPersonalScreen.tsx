import { Component } from 'react';

import { postRegister_v2 } from '@/core/api/endpoints/auth';
import { HP2 } from '@/core/util/sizes';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Form } from '@/ui/kit/forms/Form';
import { Spacer } from '@/ui/kit/layout/Spacer';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';

import { finishSignIn } from '../finishSignIn';

import { LegacyPage } from './LegacyPage';

const EMPTY = { full_name: '', email: '', password: '', password_confirmation: '' };

type Values = typeof EMPTY;

const FIELDS = [
  { name: 'full_name', label: 'What is your name?', placeholder: 'Raka Pratama', autoComplete: 'name', autoCapitalize: 'words' },
  {
    name: 'email',
    label: 'What is your E-mail address?',
    placeholder: 'raka@velumo.com',
    autoComplete: 'email',
    keyboardType: 'email-address',
  },
  { name: 'password', label: 'Password', placeholder: 'Enter your password', autoComplete: 'new-password', isSecret: true },
  {
    name: 'password_confirmation',
    label: 'Confirm Password',
    placeholder: 'Confirm Password',
    autoComplete: 'new-password',
    isSecret: true,
  },
] as const;

/** Step 0 of an older registration (version 2). It creates the account and signs the member in. */
class RegisterPersonalScreen extends Component<EnhancedScreenProps> {
  _register = async ({ formData }: { formData: Values }) => {
    const response = await sendForm(this.props, postRegister_v2, formData);
    // `finishSignIn` restarts the app. The app then opens the first registration step that the member hasn't completed.
    if (response) await finishSignIn(response.result, this.props);
  };

  render() {
    const { isLoading, navigateBack } = this.props;
    return (
      <Form<Values> initialValue={EMPTY} onSubmit={this._register}>
        {({ formData, onChange, onSubmit }) => (
          <LegacyPage
            variant="plain"
            header="SIGN YOURSELF UP!"
            isLoading={isLoading}
            onBack={navigateBack}
            action={{ text: 'Next', isEnabled: Object.values(formData).every(Boolean), onPress: onSubmit }}
          >
            <Spacer size={HP2} />
            {FIELDS.map(({ name, ...field }) => {
              const isSecret = 'isSecret' in field;
              return (
                <InputTextLight
                  key={name}
                  bold
                  returnKeyType="next"
                  {...field}
                  secureTextEntry={isSecret}
                  toggleSecureTextEntry={isSecret}
                  value={formData[name]}
                  onChangeText={onChange(name)}
                />
              );
            })}
          </LegacyPage>
        )}
      </Form>
    );
  }
}

export default _enhancedNavigation(RegisterPersonalScreen);
