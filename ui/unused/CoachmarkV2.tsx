import { StyleSheet, View } from 'react-native';
import type { FlexAlignType, ImageStyle, StyleProp } from 'react-native';

import { BLUE_LIGHT, GREY, GREY_DISABLE, ICE_BLUE, WHITE } from '@/core/util/colors';
import { HP2, HP4, WP105, WP3, WP4, WP40, WP6 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import { CoachmarkFrame } from './Coachmark';
import type { CoachmarkProps, CoachmarkStep } from './Coachmark';

interface CoachmarkV2Step extends CoachmarkStep {
  /** True for the first step of the tour. Its card is white and has a button that skips the tour. */
  isFirst?: boolean;
  type?: 'white' | 'blue';
  /** The corner of the card that isn't rounded, because it points to the explained element. */
  arrowPosition?: 'bottom-left' | 'bottom-right' | 'top-right';
  positionText?: FlexAlignType;
  imageStyle?: StyleProp<ImageStyle>;
  imageSize?: number;
  imageRatio?: number;
}

interface CoachmarkV2Props extends CoachmarkProps<CoachmarkV2Step> {
  actionSkip?: () => void;
}

const VARIANTS = {
  white: { card: ICE_BLUE, title: GREY, text: GREY, button: BLUE_LIGHT, label: WHITE },
  blue: { card: BLUE_LIGHT, title: WHITE, text: ICE_BLUE, button: WHITE, label: BLUE_LIGHT },
} as const;

const SQUARE = {
  'bottom-left': { borderBottomLeftRadius: 0 },
  'bottom-right': { borderBottomRightRadius: 0 },
  'top-right': { borderTopRightRadius: 0 },
} as const;

export const CoachmarkV2 = ({ coachmark, action, actionSkip, ...frame }: CoachmarkV2Props) => {
  const {
    title,
    description,
    actionText,
    actionPosition = 'center',
    image,
    isFirst = false,
    type = 'blue',
    arrowPosition,
    positionText,
    imageStyle,
    imageSize = WP40,
    imageRatio = 1,
  } = coachmark;
  const variant = VARIANTS[type];
  return (
    <CoachmarkFrame
      {...frame}
      card={
        <View
          style={[styles.card, { backgroundColor: isFirst ? WHITE : variant.card }, arrowPosition ? SQUARE[arrowPosition] : null]}
        >
          {image ? (
            <Image
              source={image}
              size={imageSize * imageRatio}
              aspectRatio={imageRatio}
              style={isFirst ? styles.firstPicture : null}
              imageStyle={isFirst ? null : imageStyle}
            />
          ) : null}
          <View style={[styles.texts, { alignItems: positionText }]}>
            <Text size="slight" weight={500} color={variant.title} style={positionText === 'center' ? null : styles.title}>
              {title}
            </Text>
            <Text size="xmini" color={variant.text} centered={positionText === 'center'}>
              {description}
            </Text>
          </View>
          <Button
            centered
            marginless
            width="100%"
            radius={10}
            shadow="shadow"
            backgroundColor={variant.button}
            text={actionText}
            textType="NeoSans"
            textSize="mini"
            textWeight={500}
            textColor={variant.label}
            style={{ alignSelf: actionPosition }}
            contentStyle={styles.action}
            onPress={action}
          />
          {isFirst ? (
            <Text centered type="NeoSans" size="xmini" weight={500} color={GREY_DISABLE} style={styles.skip} onPress={actionSkip}>
              Skip, I already know
            </Text>
          ) : null}
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: WP6, borderRadius: WP3, overflow: 'hidden' },
  firstPicture: { marginVertical: HP2 },
  texts: { zIndex: 99, width: '100%', marginBottom: HP4 },
  title: { marginBottom: WP105 },
  action: { padding: WP3 },
  skip: { marginTop: WP4 },
});
