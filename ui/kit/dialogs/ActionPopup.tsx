import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { GUN_METAL, PALE_WHITE, REDDISH, SHIP_GREY } from '@/core/util/colors';
import { WP2, WP305, WP5, WP6, WP90 } from '@/core/util/sizes';

import { ModalMessageView } from './ModalMessageView';

interface PopupAction {
  text: string;
  onPress?: () => void;
}

interface ActionPopupProps {
  visible: boolean;
  title?: string;
  subtitle?: string;
  primary?: PopupAction;
  secondary?: PopupAction & { backgroundColor?: string; textColor?: string; style?: StyleProp<ViewStyle> };
  customFooter?: ReactNode;
}

// The buttons don't close the dialog. The caller's `onPress` handlers must do that.
const doNothing = () => undefined;

/** A message dialog in the style of the payment and registration screens. */
export const ActionPopup = ({ visible, title, subtitle, primary, secondary, customFooter }: ActionPopupProps) => (
  <ModalMessageView
    isVisible={visible}
    toggleModal={doNothing}
    image={null}
    style={styles.card}
    title={title}
    titleColor={GUN_METAL}
    titleLineHeight={WP6}
    titleStyle={styles.title}
    subtitle={subtitle}
    subtitleWeight={400}
    subtitleColor={SHIP_GREY}
    subtitleLineHeight={WP5}
    subtitleStyle={styles.subtitle}
    buttonPrimaryText={primary?.text}
    buttonPrimaryAction={primary?.onPress}
    buttonPrimaryBgColor={REDDISH}
    buttonPrimaryTextWeight={400}
    buttonPrimaryContentStyle={styles.primary}
    buttonSecondaryText={secondary?.text}
    buttonSecondaryAction={secondary?.onPress}
    buttonSecondaryBgColor={secondary?.backgroundColor ?? PALE_WHITE}
    buttonSecondaryTextColor={secondary?.textColor ?? SHIP_GREY}
    buttonSecondaryTextWeight={400}
    buttonSecondaryStyle={[styles.secondary, secondary?.style]}
    customFooter={customFooter}
  />
);

const styles = StyleSheet.create({
  card: { width: 360, maxWidth: WP90 },
  title: { marginBottom: WP305 },
  subtitle: { marginBottom: WP2 },
  primary: { paddingVertical: WP305, borderRadius: WP2 },
  secondary: { paddingVertical: WP305, borderRadius: WP2 },
});
