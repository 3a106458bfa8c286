import { StyleSheet } from 'react-native';

import { autoGrowStyle } from '@/core/platform/autoGrowStyle';
import { SHIP_GREY_CALM } from '@/core/util/colors';

/** Dark enough to be read, and too light to look typed. */
export const PLACEHOLDER_COLOR = SHIP_GREY_CALM;

/** What every text field of the app begins with. */
export const FIELD_STYLE = StyleSheet.create({
  // The frame round the field shows the focus, not the browser's own outline.
  line: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 0,
    // A finger hits 44 units, and the field takes no more room than its text.
    paddingVertical: 13,
    marginVertical: -13,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  lines: { flex: 1, minWidth: 0, padding: 0, outlineWidth: 0, outlineStyle: 'solid', ...autoGrowStyle },
});
