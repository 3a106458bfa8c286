import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** Options for the stacks of the tabs and of the sign-in flow. */
export const stackOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: 'slide_from_right',
  // Since iOS 26, a drag anywhere on the screen would go back instead of switching tabs or pictures. The swipe from the edge
  // still goes back.
  fullScreenGestureEnabled: false,
};
