import { useContext } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** An empty view that is as high as the status bar. Put it at the start of anything that reaches the top of the window. */
export const TopInset = () => <View style={{ height: useContext(SafeAreaInsetsContext)?.top }} />;
