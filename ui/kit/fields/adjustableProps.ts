import type { AccessibilityActionEvent } from 'react-native';

import { isIos } from '@/core/util/system';

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }] as const;
const KEYS: Readonly<Record<string, 1 | -1 | undefined>> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** Returns props that let screen readers and the arrow keys change a value that is otherwise changed with a gesture. */
export const adjustableProps = (step: (direction: 1 | -1) => void) => ({
  accessible: true,
  // On iPhones, the role "slider" has no effect. React Native's own name for this role is "adjustable".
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
