import { useCallback } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

const FROM_THE_RIGHT = [
  { opacity: 0, transform: 'translateX(32px)' },
  { opacity: 1, transform: 'none' },
];

/** Slides a new screen in from the right, as on phones. Browsers would show it without an animation. */
export function ScreenTransition({ children }: { children: ReactNode }) {
  const arrive = useCallback((node: unknown) => {
    if (!(node instanceof HTMLElement) || window.matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    node.animate(FROM_THE_RIGHT, { duration: 180, easing: 'ease-out' });
  }, []);
  return (
    <View ref={arrive} style={styles.screen}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
