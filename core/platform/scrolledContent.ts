import type { GestureResponderEvent } from 'react-native';

/**
 * Returns true if a touch begins on content that isn't scrolled to its top. A pull down then scrolls this content, and must
 * not close the sheet around it. Always false on phones, where the scroll view handles such a touch before the sheet.
 */
export const isOnScrolledContent = (_event: GestureResponderEvent): boolean => false;
