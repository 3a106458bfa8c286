import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { createContext, useCallback, useContext, useEffect } from 'react';

import { onBackButton } from '@/core/platform/backButton';

/** Whether the screen waits for an answer, and no way back leaves it. */
export const IsLeaveBlocked = createContext(false);

interface Props {
  /** Without one the screen stays as it is. */
  onBack?: () => void;
  /** On iOS a swipe still leaves the screen, without a word to `onBack`. */
  isSwiped?: boolean;
}

/** While its screen is in front, the phone's back button only calls `onBack`, and no swipe leaves the screen. */
export function BackGuard({ onBack, isSwiped = false }: Props) {
  const navigation = useNavigation();
  const isLeaveBlocked = useContext(IsLeaveBlocked);
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: isSwiped && !isLeaveBlocked });
    return () => navigation.setOptions({ gestureEnabled: true });
  }, [navigation, isSwiped, isLeaveBlocked]);
  useFocusEffect(
    useCallback(
      () =>
        onBackButton(() => {
          onBack?.();
          return true;
        }),
      [onBack],
    ),
  );
  return null;
}
