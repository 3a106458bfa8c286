import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  BLUE_DARK,
  BLUE_DARK_PURPLE,
  GUN_METAL,
  NO_COLOR,
  ORANGE_BRIGHT_DARK,
  PINK_RED_DARK,
  SHIP_GREY,
  WHITE,
  WHITE20,
} from '@/core/util/colors';
import { HP2, HP3, HP5, ICON_SIZE, WP3, WP4, WP5, WP60 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { keepFocusProps } from '@/ui/kit/fields/keepFocusProps';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { Icon } from '@/ui/kit/pictures/Icon';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { Text } from '@/ui/kit/texts/Text';
import type { TextProps } from '@/ui/kit/texts/Text';
import { StepButton } from '@/ui/widgets/StepButton';

interface VariantStyle {
  theme: 'light' | 'dark';
  colors: readonly [string, string];
  title: TextProps;
  text: string;
}

const LARGE = { type: 'SansPro', size: 'extraMassive', weight: 500, color: WHITE } as const;

const VARIANTS = {
  warm: { theme: 'light', colors: [ORANGE_BRIGHT_DARK, PINK_RED_DARK], title: LARGE, text: WHITE },
  night: { theme: 'light', colors: [BLUE_DARK, BLUE_DARK_PURPLE], title: LARGE, text: WHITE },
  plain: { theme: 'dark', colors: [WHITE, WHITE], title: { size: 'huge', weight: 600, color: GUN_METAL }, text: SHIP_GREY },
} as const satisfies Record<string, VariantStyle>;

interface Props {
  variant?: keyof typeof VARIANTS;
  /** The number of the registration step, from 1 to 3. */
  step?: number;
  /** The title in the header. Without it, the header only contains the back button. */
  header?: string;
  /** The heading above the content. */
  title?: string;
  text?: ReactNode;
  /** The space between the heading and the content. */
  gap?: number;
  /** Shown above the heading. A page with a picture is vertically centred. */
  picture?: ReactNode;
  /** Called when the member taps the back button in the header. Without `onBack`, there is no back button. */
  onBack?: () => void;
  /** Shows a cross instead of the back arrow. Has no effect without `onBack`, or if `header` is set. */
  hasCloseIcon?: boolean;
  /** Disables the phone's back button and the swipe back. */
  blocksBack?: boolean;
  isLoading?: boolean;
  action: { text: string; isEnabled?: boolean; onPress: () => unknown };
  /** Shown below the button. */
  footer?: ReactNode;
  children?: ReactNode;
}

/**
 * The layout of the old registration screens (versions 1 and 2), of the old screens for password recovery, and of
 * `MessageScreen`. New members register with version 3, which has its own layout.
 */
export function LegacyPage({
  variant = 'warm',
  step,
  header,
  title,
  text,
  gap,
  picture,
  onBack,
  hasCloseIcon,
  blocksBack,
  isLoading,
  action,
  footer,
  children,
}: Props) {
  const { theme, colors, title: titleStyle, text: color } = VARIANTS[variant];
  const { isEnabled = true } = action;
  const backIcon = onBack ? <Icon name={hasCloseIcon ? 'close' : 'left'} size="massive" color={WHITE} onPress={onBack} /> : null;
  return (
    <Container
      scrollable
      isAvoidingView
      theme={theme}
      colors={colors}
      isLoading={isLoading}
      scrollBackgroundColor={NO_COLOR}
      scrollContentContainerStyle={[styles.page, picture ? styles.centered : null]}
      renderHeader={() =>
        header === undefined ? (
          <View style={styles.header}>{backIcon}</View>
        ) : (
          <HeaderNormal
            centered
            shadow
            withExtraPadding={!onBack}
            text={header}
            iconLeft={onBack ? undefined : ''}
            iconLeftOnPress={onBack}
          />
        )
      }
    >
      {blocksBack && <BackGuard />}
      {step ? (
        <Text size="xmini" color={color} style={styles.step}>
          {`Step ${step} of 3`}
        </Text>
      ) : null}
      {picture}
      {title ? (
        <Text
          centered
          role="heading"
          {...titleStyle}
          style={[styles.title, picture ? styles.under : null, gap !== undefined && { marginBottom: gap }]}
        >
          {title}
        </Text>
      ) : null}
      {text ? (
        <Text centered size={variant === 'plain' ? 'mini' : 'small'} color={color} style={styles.text}>
          {text}
        </Text>
      ) : null}
      {children}
      <View {...keepFocusProps}>
        {variant === 'warm' ? (
          <Button
            rounded
            centered
            shadow="none"
            text={action.text}
            textColor={WHITE}
            backgroundColor={WHITE20}
            disableColor={WHITE20}
            disable={!isEnabled}
            defaultOpacity={isEnabled ? 1 : 0.5}
            style={styles.button}
            onPress={() => void action.onPress()}
          />
        ) : (
          <View style={styles.button}>
            <StepButton isRounded text={action.text} isEnabled={isEnabled} onPress={() => void action.onPress()} />
          </View>
        )}
        {footer}
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({
  // Keeps the height of the header when there is no back button.
  header: { height: ICON_SIZE.massive + 2 * WP4, padding: WP4, alignItems: 'flex-start' },
  page: { paddingHorizontal: WP5, paddingBottom: HP5 },
  centered: { justifyContent: 'center' },
  step: { alignSelf: 'flex-end', marginVertical: WP3 },
  under: { marginTop: HP2 },
  title: { marginBottom: HP2 },
  text: { marginBottom: HP3 },
  button: { alignSelf: 'center', minWidth: WP60, marginTop: HP5 },
});
