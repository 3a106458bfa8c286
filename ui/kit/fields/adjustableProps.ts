import type { AccessibilityActionEvent } from 'react-native';

import { isIos } from '@/core/util/system';

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }] as const;
const KEYS: Readonly<Record<string, 1 | -1 | undefined>> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** Lets a screen reader, and the arrow keys of a browser, step through what otherwise takes a finger. */
export const adjustableProps = (step: (direction: 1 | -1) => void) => ({
  accessible: true,
  // iPhones know it by React Native's own name only.
  ...(isIos ? { accessibilityRole: 'adjustable' as const } : { role: 'slider' as const }),
  accessibilityActions: ACTIONS,
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => step(nativeEvent.actionName === 'increment' ? 1 : -1),
  tabIndex: 0 as const,
  onKeyDown: (event: { key: string; preventDefault: () => void }) => {
    const direction = KEYS[event.key];
    if (!direction) return;
    event.preventDefault();
    step(direction);
  },
});
