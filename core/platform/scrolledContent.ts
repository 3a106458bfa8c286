import type { GestureResponderEvent } from 'react-native';

/**
 * Returns true if a touch begins on content that isn't scrolled to its top, so that a pull down scrolls it back. On phones,
 * the scroll view handles such a touch before others can, so this is always false.
 */
export const isOnScrolledContent = (_event: GestureResponderEvent): boolean => false;
