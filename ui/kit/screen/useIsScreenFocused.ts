import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/**
 * Returns true if the tab of this screen is selected and no other screen covers this one. Set `isWanted` to false while the
 * result isn't needed. The hook then always returns true and doesn't listen for changes.
 */
export function useIsScreenFocused(isWanted = true): boolean {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (notify: () => void) => {
      if (!isWanted || !navigation) return () => undefined;
      const subscriptions = [navigation.addListener('focus', notify), navigation.addListener('blur', notify)];
      return () => subscriptions.forEach((unsubscribe) => unsubscribe());
    },
    [isWanted, navigation],
  );
  return useSyncExternalStore(subscribe, () => !isWanted || navigation?.isFocused() !== false);
}
