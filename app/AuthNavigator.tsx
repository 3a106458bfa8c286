import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { ScreenLayout } from './ScreenLayout';
import { authScreens } from './screens';

const Stack = createNativeStackNavigator();

/** Where a guest signs in, registers or recovers a password. */
export const AuthNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, animation: 'slide_from_right' }} screenLayout={ScreenLayout}>
    {authScreens.map((screen) => (
      <Stack.Screen key={screen.name} {...screen} />
    ))}
  </Stack.Navigator>
);
