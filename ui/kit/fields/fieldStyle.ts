import { StyleSheet } from 'react-native';

import { SHIP_GREY_CALM } from '@/core/util/colors';
import { isBrowser } from '@/core/util/system';

/** Dark enough to be read, and too light to look typed. */
export const PLACEHOLDER_COLOR = SHIP_GREY_CALM;

/** Phones let a text field grow with its lines; browsers do when they are told so. */
const growing = isBrowser ? { fieldSizing: 'content' } : {};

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
  lines: { flex: 1, minWidth: 0, padding: 0, outlineWidth: 0, outlineStyle: 'solid', ...growing },
});
