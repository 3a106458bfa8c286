import { StyleSheet } from 'react-native';

import { REDDISH, WHITE } from '@/core/util/colors';
import { WP5 } from '@/core/util/sizes';

import { ButtonV2 } from './ButtonV2';
import type { ButtonV2Props } from './ButtonV2';

/** The one main button of a screen. */
export const AuthButton = ({ style, ...button }: Pick<ButtonV2Props, 'text' | 'disabled' | 'onPress' | 'style'>) => (
  <ButtonV2 {...button} textSize="mini" textColor={WHITE} color={REDDISH} style={[styles.button, style]} />
);

const styles = StyleSheet.create({ button: { minHeight: 46, paddingHorizontal: WP5, borderRadius: 9 } });
