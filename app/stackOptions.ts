import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** Of every stack that members go through page by page. */
export const stackOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: 'slide_from_right',
  // From iOS 26 on a drag anywhere would go back, in place of turning tabs and pictures. The one from the edge stays.
  fullScreenGestureEnabled: false,
};
