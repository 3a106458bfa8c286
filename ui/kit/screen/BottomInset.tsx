import { createContext, useContext } from 'react';
import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/**
 * Height that the surrounding screen keeps free for the system's navigation bar at the bottom. It is 0 above the tab bar,
 * which already keeps that space free. `undefined` outside of a screen.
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
