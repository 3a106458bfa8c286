import { createContext, useContext } from 'react';
import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/**
 * The height that the surrounding screen keeps free at its bottom edge, usually for the system's navigation bar. It is 0 if
 * the screen doesn't reach the bottom of the window, for example because the tab bar is below it. `undefined` outside of a
 * `Container`.
 */
export const ReservedBottom = createContext<number | undefined>(undefined);

export const useReservedBottom = (): number => useContext(ReservedBottom) ?? 0;

/**
 * The last part of a page. Its background reaches the bottom of the window, but its content stays above the system's
 * navigation bar.
 */
export function SafeAreaFooter({ style, children, ...rest }: ViewProps) {
  const space = useReservedBottom();
  return (
    <View {...rest} style={[style, { marginBottom: -space }]}>
      {children}
      <View style={{ height: space }} />
    </View>
  );
}

/**
 * An empty view that is as high as the system's navigation bar. Put it at the end of anything that reaches the bottom of the
 * window.
 */
export const BottomInset = () => <View style={{ height: useContext(SafeAreaInsetsContext)?.bottom }} />;
