import { isValidElement } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { GREY, GUN_METAL, PUMPKIN, WHITE } from '@/core/util/colors';
import { HP50, WP105, WP12, WP2, WP3, WP4, WP405, WP6, WP80, WP90 } from '@/core/util/sizes';
import type { FontSize } from '@/core/util/sizes';

import { Button } from '../buttons/Button';
import { Touchable } from '../buttons/Touchable';
import { Image } from '../pictures/Image';
import type { ImageProps } from '../pictures/Image';
import type { FontFamily } from '../texts/fonts';
import { Text } from '../texts/Text';

const STAR: PictureSource = require('@/assets/icons/icStarYellowLarge.png');

export interface ModalMessageContentProps {
  /** Called after the action of either button, usually to close the dialog. */
  toggleModal?: () => void;
  /** Replaces the whole content of the card. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** By default, a yellow star. Pass null to show no image. */
  image?: PictureSource | null;
  aspectRatio?: number;
  imageSize?: number;
  /** Shows the image across the top of the card. */
  fullImage?: boolean;
  customImage?: ReactNode;
  imageStyle?: ImageProps['imageStyle'];
  titleCustom?: ReactNode;
  title?: string;
  titleSize?: FontSize;
  titleType?: FontFamily;
  titleWeight?: number;
  titleColor?: string;
  titleLineHeight?: number;
  titleStyle?: StyleProp<TextStyle>;
  subtitle?: string;
  subtitleSize?: FontSize;
  subtitleType?: FontFamily;
  subtitleWeight?: number;
  subtitleColor?: string;
  subtitleLineHeight?: number;
  subtitleStyle?: StyleProp<TextStyle>;
  buttonPrimaryText?: string;
  buttonPrimaryAction?: () => void;
  buttonPrimaryBgColor?: string;
  buttonPrimaryTextColor?: string;
  buttonPrimaryTextSize?: FontSize;
  buttonPrimaryTextType?: FontFamily;
  buttonPrimaryTextWeight?: number;
  buttonPrimaryStyle?: StyleProp<ViewStyle>;
  buttonPrimaryContentStyle?: StyleProp<ViewStyle>;
  buttonSecondaryText?: string;
  buttonSecondaryAction?: () => void;
  buttonSecondaryBgColor?: string;
  buttonSecondaryTextColor?: string;
  buttonSecondaryTextSize?: FontSize;
  buttonSecondaryTextType?: FontFamily;
  buttonSecondaryTextWeight?: number;
  buttonSecondaryStyle?: StyleProp<ViewStyle>;
  buttonSecondaryTextStyle?: StyleProp<TextStyle>;
  customFooter?: ReactNode;
}

/** The card of a message dialog. It doesn't open a window itself, so use it inside a `Sheet` or `Modal`. */
export function ModalMessageContent(props: ModalMessageContentProps) {
  const { toggleModal, children, style, customImage, customFooter, fullImage = false } = props;
  if (children) return <View style={[styles.card, styles.custom, style]}>{children}</View>;

  const { image = STAR, imageStyle, aspectRatio = 1, imageSize = WP12, contentStyle } = props;
  const hasOwnTop = fullImage || isValidElement(customImage);
  const run = (action?: () => void) => () => {
    action?.();
    toggleModal?.();
  };

  return (
    <View style={[styles.card, style]}>
      {customImage}
      {fullImage && image ? <Image source={image} size={WP80} aspectRatio={aspectRatio} imageStyle={imageStyle} /> : null}
      <View style={[styles.content, hasOwnTop && styles.belowPicture, contentStyle]}>
        {!hasOwnTop && image ? (
          <Image source={image} size={imageSize} aspectRatio={aspectRatio} imageStyle={imageStyle} style={styles.picture} />
        ) : null}
        {/* Large letters need more space than the window has. The texts then scroll, so that the buttons stay visible. */}
        <ScrollView bounces={false} style={[styles.texts, { marginBottom: image ? WP6 : WP4 }]}>
          {props.titleCustom}
          {props.title ? (
            <Text
              centered
              role="heading"
              type={props.titleType}
              size={props.titleSize}
              weight={props.titleWeight ?? 500}
              color={props.titleColor}
              lineHeight={props.titleLineHeight}
              style={props.titleStyle ?? styles.title}
            >
              {props.title}
            </Text>
          ) : null}
          {props.subtitle ? (
            <Text
              centered
              type={props.subtitleType}
              size={props.subtitleSize ?? 'xmini'}
              weight={props.subtitleWeight}
              color={props.subtitleColor}
              lineHeight={props.subtitleLineHeight ?? WP405}
              style={props.subtitleStyle}
            >
              {props.subtitle}
            </Text>
          ) : null}
        </ScrollView>
        {props.buttonPrimaryText ? (
          <Button
            centered
            marginless
            width="100%"
            radius={WP2}
            shadow="none"
            backgroundColor={props.buttonPrimaryBgColor ?? PUMPKIN}
            text={props.buttonPrimaryText}
            textColor={props.buttonPrimaryTextColor ?? (props.buttonPrimaryBgColor ? WHITE : GUN_METAL)}
            textSize={props.buttonPrimaryTextSize ?? 'mini'}
            textType={props.buttonPrimaryTextType}
            textWeight={props.buttonPrimaryTextWeight ?? 500}
            style={[styles.primary, props.buttonPrimaryStyle]}
            contentStyle={[styles.primaryContent, props.buttonPrimaryContentStyle]}
            onPress={run(props.buttonPrimaryAction)}
          />
        ) : null}
        {props.buttonSecondaryText ? (
          <Touchable
            style={[styles.secondary, { backgroundColor: props.buttonSecondaryBgColor }, props.buttonSecondaryStyle]}
            onPress={run(props.buttonSecondaryAction)}
          >
            <Text
              centered
              type={props.buttonSecondaryTextType}
              size={props.buttonSecondaryTextSize ?? 'mini'}
              weight={props.buttonSecondaryTextWeight ?? 500}
              color={props.buttonSecondaryTextColor ?? GREY}
              style={props.buttonSecondaryTextStyle}
            >
              {props.buttonSecondaryText}
            </Text>
          </Touchable>
        ) : null}
      </View>
      {customFooter}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: WP90, alignItems: 'center', alignSelf: 'center', borderRadius: 6, backgroundColor: WHITE, overflow: 'hidden' },
  custom: { width: WP80, alignItems: 'stretch', paddingVertical: WP12 },
  content: { width: '100%', padding: WP6 },
  belowPicture: { paddingTop: WP3 },
  picture: { marginBottom: WP6 },
  texts: { width: '100%', flexGrow: 0, maxHeight: HP50 },
  title: { marginBottom: WP105 },
  primary: { marginBottom: WP2 },
  primaryContent: { padding: WP3 },
  secondary: { marginTop: WP2, paddingVertical: WP3, borderRadius: WP2 },
});
