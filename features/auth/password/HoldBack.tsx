import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { onBackButton } from '@/core/platform/backButton';

const stay = () => true;

/** While the screen that holds it is in front, the phone's back button does nothing. */
export function HoldBack() {
  useFocusEffect(useCallback(() => onBackButton(stay), []));
  return null;
}
