import { REDDISH, SHIP_GREY_CALM } from '@/core/util/colors';
import type { IconSize } from '@/core/util/sizes';

import { Icon } from './Icon';

/** Shows whether something is checked. The surrounding element handles the taps. */
export const CheckboxIcon = ({ isChecked, size = 'large' }: { isChecked: boolean; size?: IconSize }) => (
  <Icon
    centered
    type="MaterialCommunityIcons"
    name={isChecked ? 'checkbox-marked' : 'checkbox-blank-outline'}
    size={size}
    color={isChecked ? REDDISH : SHIP_GREY_CALM}
  />
);
