import { createContext, useContext } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** Something below keeps the system's bar free already: the tab bar, or the frame that this one stands in. */
export const BottomTaken = createContext(false);

export function useBottomInset(): number {
  const bottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0;
  return useContext(BottomTaken) ? 0 : bottom;
}

/** At the end of whatever reaches the window's lower edge: the room that the system's own bar takes there. */
export const BottomInset = () => <View style={{ height: useContext(SafeAreaInsetsContext)?.bottom }} />;
