import { AuthNavigator } from '@/app/AuthNavigator';
import type { AuthRoute } from '@/core/services/routeParams';
import RecoveryCodeScreen from '@/features/auth/legacy/RecoveryCodeScreen';
import MessageScreen from '@/features/auth/MessageScreen';

import type { KitPage } from '../kitPage';

/** Returns a page of the component gallery that shows the sign-in flow, starting at the given screen. */
const flowFrom = (title: string, route: AuthRoute): KitPage => ({
  title,
  bare: true,
  render: () => <AuthNavigator initialRouteName={route} />,
});

/** Pages of the component gallery for those screens of the sign-in flow that members can't reach in the app. */
export const signInPages: readonly KitPage[] = [
  {
    title: 'Message',
    bare: true,
    render: ({ navigation, route }) => (
      <MessageScreen
        navigation={navigation}
        route={{
          ...route,
          params: { title: 'Berhasil', message: 'Password baru kamu sudah aktif.', isBack: true, toScreen: 'LoginScreen' },
        }}
      />
    ),
  },
  {
    title: 'Recovery code',
    bare: true,
    render: ({ navigation, route }) => <RecoveryCodeScreen navigation={navigation} route={route} />,
  },
  flowFrom('Older recovery', 'LoginForgotPasswordScreen'),
  flowFrom('Older sign-up', 'RegisterPersonalScreen'),
  flowFrom('Oldest job step', 'RegisterJobScreen'),
  flowFrom('Oldest verification', 'RegisterVerifyEmailScreen'),
];
