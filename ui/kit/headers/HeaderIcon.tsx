import type { PictureSource } from '@/core/platform/picture';
import { SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { ICON_SIZE } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';
import { HEADER, TOUCH_OPACITY } from '../layout/sharedStyles';
import { Icon } from '../pictures/Icon';
import type { IconType } from '../pictures/Icon';
import { Image } from '../pictures/Image';
import { Tinted } from '../pictures/Tinted';

interface Props {
  name: string;
  type?: IconType;
  /** Replaces the icon. The image keeps its own colours. */
  image?: PictureSource;
  accessibilityLabel: string;
  /** Shows the icon in white on a dark circle, like the back button in the same header. */
  isCircled?: boolean;
  onPress: () => void;
}

/**
 * An icon button on the right of a header. If the colours of the header change while the page scrolls, the icon changes,
 * too.
 */
export function HeaderIcon({ name, type = 'Entypo', image, accessibilityLabel, isCircled, onPress }: Props) {
  const glyph = isCircled ? (
    <Icon centered name={name} type={type} size="small" color={WHITE} background="dark-circle" />
  ) : (
    <Tinted color={SHIP_GREY_CALM}>{(color) => <Icon centered name={name} type={type} size="large" color={color} />}</Tinted>
  );
  return (
    <Touchable
      opacity={isCircled ? TOUCH_OPACITY : undefined}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={HEADER.rightIcon}
    >
      {image ? <Image source={image} size={ICON_SIZE.large} /> : glyph}
    </Touchable>
  );
}
