import type { ComponentProps } from 'react';

import { SHIP_GREY } from '@/core/util/colors';
import { InputDate } from '@/ui/kit/fields/InputDate';
import { Icon } from '@/ui/kit/pictures/Icon';

type Props = Omit<ComponentProps<typeof InputDate>, 'mode' | 'placeholder' | 'iconRightCustom'>;

export const TimePickerField = (field: Props) => (
  <InputDate
    bordered
    size="mini"
    dateFormat="HH:mm"
    {...field}
    mode="time"
    placeholder="12:00"
    iconRightCustom={<Icon centered type="Entypo" name="chevron-down" size="mini" color={SHIP_GREY} />}
  />
);
