import { createNativeStackNavigator } from '@react-navigation/native-stack';

import type { AuthRoute } from '@/core/services/routeParams';

import { ScreenLayout } from './ScreenLayout';
import { authScreens } from './screens';
import { stackOptions } from './stackOptions';

const Stack = createNativeStackNavigator();

/**
 * The screens for signing in, registering and resetting a password. Starts with the sign-in, unless `initialRouteName` is
 * set.
 */
export const AuthNavigator = ({ initialRouteName }: { initialRouteName?: AuthRoute }) => (
  <Stack.Navigator initialRouteName={initialRouteName} screenOptions={stackOptions} screenLayout={ScreenLayout}>
    {authScreens.map((screen) => (
      <Stack.Screen key={screen.name} {...screen} />
    ))}
  </Stack.Navigator>
);
