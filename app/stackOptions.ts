import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** Options for the stacks of the tabs and of the sign-in flow. */
export const stackOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: 'slide_from_right',
  // Without this, a swipe anywhere on the screen would go back on iOS 26 and later, instead of switching tabs or pictures.
  // A swipe from the edge of the screen still goes back.
  fullScreenGestureEnabled: false,
};
