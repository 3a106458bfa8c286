import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FlexAlignType, StyleProp, ViewStyle } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { ORANGE, PINK_WHITE, WHITE } from '@/core/util/colors';
import { HP2, WP100, WP3, WP4, WP40, WP7 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

export interface CoachmarkStep {
  title?: string;
  description?: ReactNode;
  actionText?: string;
  actionPosition?: FlexAlignType;
  image?: PictureSource;
}

export interface CoachmarkProps<Step extends CoachmarkStep = CoachmarkStep> {
  isActive?: boolean;
  coachmark: Step;
  backgroundStyle?: StyleProp<ViewStyle>;
  action?: () => void;
  /**
   * The element to highlight. It is shown on a white background. Without an element, a card with the texts of `coachmark` is
   * shown instead.
   */
  children?: ReactNode;
}

interface FrameProps extends Pick<CoachmarkProps, 'isActive' | 'backgroundStyle' | 'children'> {
  plateStyle?: StyleProp<ViewStyle>;
  card: ReactNode;
}

/**
 * The common part of `Coachmark` and `CoachmarkV2`. Shows the highlighted element on a background, or a card if there is
 * no element. Both are drawn on top of the rest of the screen.
 */
export function CoachmarkFrame({ isActive = true, backgroundStyle, children, plateStyle, card }: FrameProps) {
  if (!isActive) return children;
  if (!children) return <View style={[styles.above, backgroundStyle]}>{card}</View>;
  return (
    <View style={styles.above}>
      <View style={[styles.plate, plateStyle, backgroundStyle]} />
      {children}
    </View>
  );
}

export const Coachmark = ({ coachmark, action, ...frame }: CoachmarkProps) => {
  const { title, description, actionText, actionPosition = 'flex-end', image } = coachmark;
  return (
    <CoachmarkFrame
      {...frame}
      plateStyle={styles.rounded}
      card={
        <View style={styles.card}>
          {image ? <Image source={image} size={WP40} style={styles.picture} /> : <View style={[styles.picture, styles.empty]} />}
          <Text centered size="massive" weight={500} color={ORANGE}>
            {title}
          </Text>
          <Text centered size="mini">
            {description}
          </Text>
          <Button
            velumo
            rounded
            centered
            compact="center"
            width={WP40}
            shadow="none"
            textSize="small"
            textWeight={300}
            text={actionText}
            style={[styles.action, { alignSelf: actionPosition }]}
            onPress={action}
          />
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  above: { zIndex: 999 },
  plate: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: WHITE },
  rounded: { borderRadius: WP3 },
  card: { alignItems: 'center', padding: WP4, borderRadius: WP7, backgroundColor: WHITE },
  picture: { marginVertical: HP2 },
  empty: { width: WP40, height: WP40, borderRadius: WP100, backgroundColor: PINK_WHITE },
  action: { marginVertical: HP2 },
});
