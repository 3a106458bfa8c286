import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { WP3, WP5, WP60, WP8 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Image } from '@/ui/kit/pictures/Image';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  title: string;
  text: ReactNode;
  action: string;
  onAction: () => void;
  /** Without this callback, the back button does nothing. */
  onBack?: () => void;
  /** Further buttons below the main one. */
  children?: ReactNode;
}

/**
 * The confirmation after the member has claimed a reward. It replaces the form, so that the member can't return to the form
 * and send it again.
 */
export const ClaimDone = ({ title, text, action, onAction, onBack, children }: Props) => (
  <Container>
    <BackGuard onBack={onBack} />
    <View style={styles.page}>
      <Image source={require('@/assets/icons/icSuccesLarge.png')} size={WP60} />
      <Text centered role="heading" size="large" weight={600} color={GUN_METAL}>
        {title}
      </Text>
      <Text centered size="mini" color={SHIP_GREY}>
        {text}
      </Text>
      <MainButton text={action} onPress={onAction} style={styles.button} />
      {children}
    </View>
  </Container>
);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: WP3, padding: WP8 },
  button: { marginTop: WP5, marginBottom: WP3 },
});
