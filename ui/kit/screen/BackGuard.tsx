import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { createContext, useCallback, useContext, useEffect } from 'react';

import { onBackButton } from '@/core/platform/backButton';

/** True while the screen waits for a response and can't be closed. */
export const IsLeaveBlocked = createContext(false);

interface Props {
  /**
   * Without `onBack`, the back button does nothing. If `onBack` returns false, the press has the same effect as on a screen
   * without this component.
   */
  onBack?: () => unknown;
  /** On iOS, lets the member close the screen with a swipe. `onBack` isn't called then. */
  isSwipeEnabled?: boolean;
}

/**
 * While the screen that contains this component is in front, the phone's back button only calls `onBack`. By default, the
 * component also turns off the swipe that closes the screen.
 */
export function BackGuard({ onBack, isSwipeEnabled = false }: Props) {
  const navigation = useNavigation();
  const isLeaveBlocked = useContext(IsLeaveBlocked);
  useEffect(() => {
    if (isSwipeEnabled && !isLeaveBlocked) return undefined;
    navigation.setOptions({ gestureEnabled: false });
    return () => navigation.setOptions({ gestureEnabled: true });
  }, [navigation, isSwipeEnabled, isLeaveBlocked]);
  useFocusEffect(useCallback(() => onBackButton(() => onBack?.() !== false), [onBack]));
  return null;
}
