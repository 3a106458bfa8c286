import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

import { onBackButton } from '@/core/platform/backButton';

interface Props {
  /** Without one the screen stays as it is. */
  onBack?: () => void;
}

/** While its screen is in front, the phone's back button only calls `onBack`, and no swipe leaves the screen. */
export function BackGuard({ onBack }: Props) {
  const navigation = useNavigation();
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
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
