import { AppState } from 'react-native';

import { onReconnect } from '@/core/platform/network';

/**
 * Calls the listener when the app returns from the background, because it may have missed changes. If the phone has to reconnect
 * first, calls the listener again after that. Returns a function that removes the listener.
 */
export function onAppReturn(listener: () => unknown): () => void {
  let wasInBackground = AppState.currentState === 'background';
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' && wasInBackground) listener();
    // iOS reports "inactive" each time the app changes between "active" and "background", and also while a system dialog
    // covers the app. So ignore this state.
    if (state !== 'inactive') wasInBackground = state === 'background';
  });
  const unsubscribeReconnect = onReconnect(() => void listener());
  return () => {
    subscription.remove();
    unsubscribeReconnect();
  };
}
