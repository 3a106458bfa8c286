import { createContext, useContext, useEffect, useEffectEvent, useState } from 'react';

import { afterInteractions } from '@/core/util/afterInteractions';
import { onRetrySignal } from '@/core/util/retrySignal';

import { useIsScreenFocused } from '../screen/useIsScreenFocused';

/**
 * True inside a screen that is offline and will reload its data by itself once the service can be reached again. `AutoRetry`
 * then does nothing. Set this to false around content that the screen doesn't reload.
 */
export const ReloadsOnReconnect = createContext(false);

/** False inside a page that is hidden, because another page of `SlidingPages` is visible. */
export const IsPageShown = createContext(true);

/**
 * Render this beside a retry button. It calls `onRetry` once the service can be reached again and the element is visible.
 * After pull-to-refresh, it does nothing, because the screen reloads its data anyway.
 */
export function AutoRetry({ onRetry }: { onRetry: () => unknown }) {
  const [isDue, setDue] = useState(false);
  const reloadsOnReconnect = useContext(ReloadsOnReconnect);
  const isPageShown = useContext(IsPageShown);
  const isSeen = useIsScreenFocused() && isPageShown;
  const onSignal = useEffectEvent((wasPulled: boolean) => {
    if (wasPulled || reloadsOnReconnect) return;
    if (isSeen) onRetry();
    else setDue(true);
  });
  const retryNow = useEffectEvent(() => {
    setDue(false);
    onRetry();
  });
  useEffect(() => onRetrySignal((wasPulled) => onSignal(wasPulled)), []);
  // Some screens reload whenever they come to the front. By the end of the animation, they have removed this component, so
  // nothing is loaded twice.
  useEffect(() => (isDue && isSeen ? afterInteractions(() => retryNow()) : undefined), [isDue, isSeen]);
  return null;
}
