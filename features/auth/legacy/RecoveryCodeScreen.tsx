import { Component } from 'react';

import { KEY_FORGOT_PASSWROD_EMAIL } from '@/core/storage/keys';
import { getLocalStorage } from '@/core/storage/localStorage';
import { NAVY_DARK } from '@/core/util/colors';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { authStyles } from '../authStyles';
import { KeyboardStateSync } from '../KeyboardStateSync';
import { RecoveryCode } from '../password/RecoveryCode';
import { RegisterStepLayout } from '../register/RegisterStepLayout';

const getEmail = () => getLocalStorage(KEY_FORGOT_PASSWROD_EMAIL).catch(() => null);

/** The older screen for entering a recovery code. No other screen of the app opens it. */
class RecoveryCodeScreen extends Component<EnhancedScreenProps> {
  render() {
    const { setLoading, navigateTo, isLoading } = this.props;
    return (
      <Container isLoading={isLoading}>
        <KeyboardStateSync />
        <BackGuard />
        <RegisterStepLayout>
          <Text color={NAVY_DARK} style={authStyles.formGroup}>
            Input your recovery code from email.
          </Text>
          <RecoveryCode
            isLegacy
            label="Recovery Code"
            getEmail={getEmail}
            setLoading={setLoading}
            navigateTo={navigateTo}
            isLoading={isLoading}
          />
        </RegisterStepLayout>
      </Container>
    );
  }
}

export default _enhancedNavigation(RecoveryCodeScreen);
