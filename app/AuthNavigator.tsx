import { createNativeStackNavigator } from '@react-navigation/native-stack';

import type { AuthRoute } from '@/core/services/routeParams';

import { ScreenLayout } from './ScreenLayout';
import { authScreens } from './screens';
import { stackOptions } from './stackOptions';

const Stack = createNativeStackNavigator();

/** Where a guest signs in, registers or recovers a password. It begins with the sign-in, unless it is told otherwise. */
export const AuthNavigator = ({ initialRouteName }: { initialRouteName?: AuthRoute }) => (
  <Stack.Navigator initialRouteName={initialRouteName} screenOptions={stackOptions} screenLayout={ScreenLayout}>
    {authScreens.map((screen) => (
      <Stack.Screen key={screen.name} {...screen} />
    ))}
  </Stack.Navigator>
);
