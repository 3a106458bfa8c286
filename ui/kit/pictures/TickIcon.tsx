import { REDDISH, SHIP_GREY_CALM } from '@/core/util/colors';
import type { IconSize } from '@/core/util/sizes';

import { Icon } from './Icon';

/** Shows whether something is ticked; what is round it takes the taps. */
export const TickIcon = ({ isSet, size = 'large' }: { isSet: boolean; size?: IconSize }) => (
  <Icon
    centered
    type="MaterialCommunityIcons"
    name={isSet ? 'checkbox-marked' : 'checkbox-blank-outline'}
    size={size}
    color={isSet ? REDDISH : SHIP_GREY_CALM}
  />
);
