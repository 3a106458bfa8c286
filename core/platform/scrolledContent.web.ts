import type { GestureResponderEvent } from 'react-native';

/** Whether a touch begins on something that is scrolled away from its top: pulling it down scrolls it back. */
export function isOnScrolledContent({ nativeEvent }: GestureResponderEvent): boolean {
  const target: unknown = nativeEvent.target;
  for (let element = target instanceof Element ? target : null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return true;
  }
  return false;
}
