import type { GestureResponderEvent } from 'react-native';

/** Returns true if a touch begins on content that isn't scrolled to its top, so that a pull down scrolls it back. */
export function isOnScrolledContent({ nativeEvent }: GestureResponderEvent): boolean {
  const target: unknown = nativeEvent.target;
  for (let element = target instanceof Element ? target : null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return true;
  }
  return false;
}
