import { StyleSheet } from 'react-native';

import { autoGrowStyle } from '@/core/platform/autoGrowStyle';
import { SHIP_GREY_CALM } from '@/core/util/colors';

/** Dark enough to be readable, but light enough not to look like entered text. */
export const PLACEHOLDER_COLOR = SHIP_GREY_CALM;

/** Base styles for all text fields in the app. */
export const FIELD_STYLE = StyleSheet.create({
  // The browser's focus outline is removed, because the frame around the field already shows the focus.
  singleLine: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 0,
    // The padding makes the touch area 44 units high. The negative margin keeps the layout as high as the text.
    paddingVertical: 13,
    marginVertical: -13,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  multiLine: { flex: 1, minWidth: 0, padding: 0, outlineWidth: 0, outlineStyle: 'solid', ...autoGrowStyle },
});
