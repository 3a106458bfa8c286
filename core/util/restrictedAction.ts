import type { Id } from './read';

interface Restricted<A> {
  action: A;
  userData: { id_user?: Id } | undefined;
  navigation?: { navigate: (route: 'AuthNavigator') => void };
  navigateTo?: (route: 'AuthNavigator') => void;
}

/** Returns the action itself for a member. For a guest, returns a function that opens the sign-in screens instead. */
export function restrictedAction<A>({ action, userData, navigation, navigateTo }: Restricted<A>): A | (() => void) {
  if (userData?.id_user) return action;
  return () => {
    if (navigateTo) navigateTo('AuthNavigator');
    else navigation?.navigate('AuthNavigator');
  };
}
