import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { NAVY_DARK, WHITE } from '@/core/util/colors';
import { HP5, WP5, WP8 } from '@/core/util/sizes';
import { Container } from '@/ui/kit/screen/Container';
import { Text } from '@/ui/kit/texts/Text';

import { AuthHeader } from '../AuthHeader';
import { KeyboardStateSync } from '../KeyboardStateSync';

interface Props {
  header: string;
  title: string;
  isLoading: boolean;
  onBack: () => void;
  children: ReactNode;
}

/** The layout of the screens for password recovery. */
export const PasswordPage = ({ header, title, isLoading, onBack, children }: Props) => (
  <Container
    scrollable
    isAvoidingView
    isLoading={isLoading}
    scrollBackgroundColor={WHITE}
    scrollContentContainerStyle={styles.page}
    renderHeader={() => <AuthHeader title={header} onBack={onBack} />}
  >
    <KeyboardStateSync />
    <Text role="heading" size="large" weight={600} color={NAVY_DARK} style={styles.title}>
      {title}
    </Text>
    {children}
  </Container>
);

const styles = StyleSheet.create({
  page: { paddingHorizontal: WP8, paddingBottom: WP5 },
  title: { marginTop: HP5, marginBottom: WP5 },
});
