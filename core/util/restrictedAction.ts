import type { Id } from './read';

interface Restricted<A> {
  action: A;
  userData: { id_user?: Id } | undefined;
  navigation?: { navigate: (route: 'AuthNavigator') => void };
  navigateTo?: (route: 'AuthNavigator') => void;
}

/** The action itself for a member; for a guest, one that opens the sign-in flow in its place. */
export function restrictedAction<A>({ action, userData, navigation, navigateTo }: Restricted<A>): A | (() => void) {
  if (userData?.id_user) return action;
  return () => {
    if (navigateTo) navigateTo('AuthNavigator');
    else navigation?.navigate('AuthNavigator');
  };
}
