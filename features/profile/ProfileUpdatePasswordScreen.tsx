import { Component } from 'react';
import { StyleSheet } from 'react-native';

import { postProfileUpdatePassword } from '@/core/api/endpoints/profile';
import { alertIncomplete } from '@/core/services/alerts/alertIncomplete';
import { ORANGE_BRIGHT } from '@/core/util/colors';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Form } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';

import { signOut } from './signOut';

const EMPTY_FORM = { currentPassword: '', newPassword: '', confirmNewPassword: '' };

type Passwords = typeof EMPTY_FORM;

const FIELDS = [
  { name: 'currentPassword', label: 'Current Password', autoComplete: 'current-password' },
  { name: 'newPassword', label: 'New Password', autoComplete: 'new-password' },
  { name: 'confirmNewPassword', label: 'Confirm New Password', autoComplete: 'new-password' },
] as const;

const BACK = { iconLeft: 'close', iconLeftType: 'MaterialCommunityIcons', iconLeftColor: ORANGE_BRIGHT } as const;

/** Changes the member's password and then signs the member out. */
class ProfileUpdatePasswordScreen extends Component<MemberOnlyScreenProps> {
  _onChangePassword = async ({ formData }: { formData: Passwords }) => {
    const { currentPassword, newPassword, confirmNewPassword } = formData;
    if (!currentPassword || !newPassword || !confirmNewPassword) {
      alertIncomplete();
      return;
    }
    const response = await sendForm(this.props, postProfileUpdatePassword, {
      id_user: this.props.userData.id_user,
      current_password: currentPassword,
      new_password: newPassword,
      confirm_new_password: confirmNewPassword,
    });
    if (response) await signOut();
  };

  render() {
    const { isLoading, navigateBack } = this.props;
    return (
      <Form<Passwords> initialValue={EMPTY_FORM} onSubmit={this._onChangePassword}>
        {({ formData, onChange, onSubmit, isDirty }) => (
          <FormPage
            title="Change Password"
            back={BACK}
            isLoading={isLoading}
            action={{ text: 'Save', isEnabled: isDirty, onPress: onSubmit }}
            leave={{ when: false, onLeave: navigateBack }}
          >
            {FIELDS.map(({ name, label, autoComplete }) => (
              <InputTextLight
                key={name}
                bordered
                secureTextEntry
                toggleSecureTextEntry
                size="mini"
                labelv2={label}
                autoComplete={autoComplete}
                value={formData[name]}
                onChangeText={onChange(name)}
                style={styles.field}
              />
            ))}
          </FormPage>
        )}
      </Form>
    );
  }
}

export default memberOnlyScreen(ProfileUpdatePasswordScreen);

const styles = StyleSheet.create({ field: { marginBottom: 0 } });
