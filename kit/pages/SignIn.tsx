import MessageScreen from '@/features/auth/MessageScreen';
import RecoveryCodeScreen from '@/features/auth/password/RecoveryCodeScreen';

import type { KitPage } from '../kitPage';

/** Screens of the sign-in flow that no screen of the app opens yet. */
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
];
