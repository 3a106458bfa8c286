/*
 * Defines a style for a text input with full width, a thin pale border, slightly rounded corners
 * and grey text.
 */
import { StyleSheet } from 'react-native';

import { PALE_BLUE_TWO, SHIP_GREY_CALM } from '@/core/util/colors';
import { HP1 } from '@/core/util/sizes';
import { BORDER_WIDTH } from '@/ui/kit/layout/sharedStyles';

export const TEXT_INPUT_STYLE = StyleSheet.create({
  inputV2: {
    padding: HP1,
    width: '100%',
    borderWidth: BORDER_WIDTH,
    borderColor: PALE_BLUE_TWO,
    color: SHIP_GREY_CALM,
    borderRadius: 6,
  },
});
