import { SHIP_GREY_CALM, WHITE } from '@/core/util/colors';

import { Icon } from './Icon';
import type { IconType } from './Icon';
import { HEADER } from './sharedStyles';
import { Tinted } from './Tinted';
import { Touchable } from './Touchable';

interface Props {
  name: string;
  type?: IconType;
  accessibilityLabel: string;
  /** White on a dark circle, like the way back beside it. */
  isCircled?: boolean;
  onPress: () => void;
}

/** At the right of a header, in the header's colour. */
export const HeaderIcon = ({ name, type = 'Entypo', accessibilityLabel, isCircled, onPress }: Props) => (
  <Touchable accessibilityLabel={accessibilityLabel} onPress={onPress} style={HEADER.rightIcon}>
    {isCircled ? (
      <Icon centered name={name} type={type} size="small" color={WHITE} background="dark-circle" />
    ) : (
      <Tinted color={SHIP_GREY_CALM}>{(color) => <Icon centered name={name} type={type} size="large" color={color} />}</Tinted>
    )}
  </Touchable>
);
