import { isValidElement } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { reloadApp } from '@/core/platform/updates';
import { GUN_METAL, PALE_WHITE, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { HP1, HP2, HP30, WP1, WP10, WP5, WP60, WP65 } from '@/core/util/sizes';

import { Button } from '../buttons/Button';
import { Image } from '../pictures/Image';
import { Text } from '../texts/Text';
import type { TextProps } from '../texts/Text';

const ILLUSTRATION: PictureSource = require('@/assets/images/ill1.png');
const NOT_CONNECTED: PictureSource = require('@/assets/images/illNotConnected.png');

export interface EmptyStateProps {
  image?: PictureSource;
  /** Shown instead of the image. */
  icon?: ReactElement;
  imageWidth?: number;
  /** Only used if `imageWidth` is 0. */
  imageHeight?: number;
  aspectRatio?: number;
  title?: string;
  hideTitle?: boolean;
  message?: ReactNode;
  hideMessage?: boolean;
  actions?: ReactElement;
  /** Fills the available height. If this is false, the component is as high as its content. */
  full?: boolean;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  /** If this is truthy, an apology with a "Reload" button replaces the image, the texts and the actions. */
  error?: unknown;
  /** Called by the "Reload" button. By default, this button restarts the app's JavaScript. */
  onReload?: () => void;
}

interface VariantStyle {
  background: string;
  inset: number;
  gap: number;
  title: TextProps;
  message: TextProps;
}

const VARIANTS = {
  first: { background: WHITE, inset: HP2, gap: 0, title: { size: 'large', weight: 500 }, message: {} },
  v3: {
    background: PALE_WHITE,
    inset: HP1,
    gap: WP1,
    title: { size: 'small', weight: 500, color: GUN_METAL },
    message: { size: 'mini', color: SHIP_GREY_CALM, lineHeight: WP5 },
  },
} satisfies Record<string, VariantStyle>;

/** Returns the texts, the image and the button for content that can't be shown because of an error. */
export const errorContent = (onReload: () => void = () => void reloadApp()) => ({
  title: 'Sorry',
  message: 'We do apologize, please give us a time to fix this issue',
  image: NOT_CONNECTED,
  actions: <Button velumo rounded centered width={WP65} text="Reload" textWeight={300} shadow="none" onPress={onReload} />,
});

/** Replaces the content of a screen or a list that is empty. Use `Empty` or `EmptyV3`, which differ in their style. */
export function EmptyState({ variant, error, onReload, ...given }: EmptyStateProps & { variant: keyof typeof VARIANTS }) {
  const {
    image = ILLUSTRATION,
    icon,
    imageWidth = WP60,
    imageHeight = HP30,
    aspectRatio = 1.217142857142857,
    title,
    hideTitle = false,
    message = 'This is default message',
    hideMessage = false,
    actions,
    full = true,
    backgroundColor,
    style,
  } = error ? { ...given, ...errorContent(onReload) } : given;
  const { background, inset, gap, title: titleStyle, message: messageStyle }: VariantStyle = VARIANTS[variant];
  return (
    <View style={[styles.frame, { backgroundColor: backgroundColor ?? background }, full ? styles.full : styles.content, style]}>
      {isValidElement(icon) ? (
        <View>{icon}</View>
      ) : (
        <Image
          source={image}
          size={imageWidth || imageHeight * aspectRatio}
          aspectRatio={aspectRatio}
          fit="contain"
          style={styles.picture}
        />
      )}
      <View style={[styles.texts, { paddingVertical: inset }]}>
        {!hideTitle && title ? (
          <Text centered {...titleStyle}>
            {title}
          </Text>
        ) : null}
        {gap > 0 && <View style={{ height: gap }} />}
        {!hideMessage &&
          (isValidElement(message) ? (
            message
          ) : (
            <Text centered {...messageStyle}>
              {message}
            </Text>
          ))}
      </View>
      {actions}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: WP10 },
  full: { flexGrow: 1 },
  content: { paddingVertical: HP2 },
  picture: { marginVertical: HP1 },
  texts: { alignItems: 'center' },
});
