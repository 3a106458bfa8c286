import { StyleSheet } from 'react-native';

import { SHIP_GREY } from '@/core/util/colors';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import type { ButtonV2Props } from '@/ui/kit/buttons/ButtonV2';

type Props = Pick<ButtonV2Props, 'text' | 'icon' | 'color' | 'textColor' | 'disabled' | 'accessibilityLabel' | 'onPress'>;

/** A button on the page of a project. If several buttons are side by side, those with a text share the width. */
export const ProjectButton = ({ textColor = SHIP_GREY, ...button }: Props) => (
  <ButtonV2
    {...button}
    textColor={textColor}
    iconColor={textColor}
    iconSize="small"
    style={[styles.button, !!button.text && styles.wide]}
  />
);

const styles = StyleSheet.create({ button: { minWidth: 44, minHeight: 44, paddingVertical: 0 }, wide: { flex: 1 } });
