import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** Whether no other screen lies over this one, nor another tab's. What doesn't need to know hears of no change. */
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
