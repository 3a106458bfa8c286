import type { PictureSource } from '@/core/platform/picture';
import { SHIP_GREY_CALM } from '@/core/util/colors';
import { ICON_SIZE } from '@/core/util/sizes';

import { Icon } from './Icon';
import type { IconType } from './Icon';
import { Image } from './Image';
import { HEADER } from './sharedStyles';
import { Tinted } from './Tinted';
import { Touchable } from './Touchable';

interface Props {
  name: string;
  type?: IconType;
  /** In place of the glyph, and in its own colours. */
  image?: PictureSource;
  accessibilityLabel: string;
  onPress: () => void;
}

/** At the right of a header, in the header's colour. */
export const HeaderIcon = ({ name, type = 'Entypo', image, accessibilityLabel, onPress }: Props) => (
  <Touchable accessibilityLabel={accessibilityLabel} onPress={onPress} style={HEADER.rightIcon}>
    {image ? (
      <Image source={image} size={ICON_SIZE.large} />
    ) : (
      <Tinted color={SHIP_GREY_CALM}>{(color) => <Icon centered name={name} type={type} size="large" color={color} />}</Tinted>
    )}
  </Touchable>
);
