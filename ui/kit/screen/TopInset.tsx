import { useContext } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** At the beginning of whatever reaches the window's upper edge: the room that the status bar takes there. */
export const TopInset = () => <View style={{ height: useContext(SafeAreaInsetsContext)?.top }} />;
