import type { GestureResponderEvent } from 'react-native';

/**
 * Returns true if a touch begins on content that isn't scrolled to its top. A pull down then scrolls this content, and must
 * not close the sheet around it.
 */
export function isOnScrolledContent({ nativeEvent }: GestureResponderEvent): boolean {
  const target: unknown = nativeEvent.target;
  for (let element = target instanceof Element ? target : null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return true;
  }
  return false;
}
