import { createContext, useContext } from 'react';
import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/**
 * What the frame around keeps free for the system's bar at the window's lower edge: nothing above the tab bar, which does
 * that itself. Missing where there is no such frame yet.
 */
export const ReservedBottom = createContext<number | undefined>(undefined);

export const useReservedBottom = (): number => useContext(ReservedBottom) ?? 0;

/** The last part of a page: its ground goes on to the window's edge, and what it holds stays above the system's bar. */
export function SafeAreaFooter({ style, children, ...rest }: ViewProps) {
  const space = useReservedBottom();
  return (
    <View {...rest} style={[style, { marginBottom: -space }]}>
      {children}
      <View style={{ height: space }} />
    </View>
  );
}

/** At the end of whatever reaches the window's lower edge: the room that the system's own bar takes there. */
export const BottomInset = () => <View style={{ height: useContext(SafeAreaInsetsContext)?.bottom }} />;
