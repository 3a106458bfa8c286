import type { GestureResponderEvent } from 'react-native';

/**
 * Whether a touch begins on something that is scrolled away from its top: pulling it down scrolls it back. On a phone
 * the scroll view takes such a touch for itself, so nobody else has to ask.
 */
export const isOnScrolledContent = (_event: GestureResponderEvent): boolean => false;
