import { ActivityIndicator, StyleSheet } from 'react-native';

import { REDDISH, WHITE } from '@/core/util/colors';
import { WP2, WP5 } from '@/core/util/sizes';

import { ButtonV2 } from './ButtonV2';
import type { ButtonV2Props } from './ButtonV2';

interface Props extends Pick<ButtonV2Props, 'text' | 'disabled' | 'onPress' | 'style'> {
  /** Shows a spinner while the action of the button is running. */
  isBusy?: boolean;
}

const BUSY = <ActivityIndicator size="small" color={WHITE} accessibilityLabel="Memuat" />;

/** The main button of a screen. Use only one on each screen. */
export const MainButton = ({ isBusy = false, disabled, style, ...button }: Props) => (
  <ButtonV2
    {...button}
    disabled={disabled || isBusy}
    rightComponent={isBusy ? BUSY : null}
    textSize="mini"
    textColor={WHITE}
    color={REDDISH}
    style={[styles.button, style]}
  />
);

const styles = StyleSheet.create({ button: { minHeight: 46, gap: WP2, paddingHorizontal: WP5, borderRadius: 9 } });
