import { createContext, useContext, useEffect, useEffectEvent, useState } from 'react';

import { afterInteractions } from '@/core/util/afterInteractions';
import { onRetrySignal } from '@/core/util/retrySignal';

import { useIsScreenFocused } from '../screen/useIsScreenFocused';

/** Of a screen that is covered, and loads its own records again by itself once it isn't. Round others it is false. */
export const ReloadsOnReconnect = createContext(false);

/** Of a page among several: whether it is the one that shows. */
export const IsPageShown = createContext(true);

/**
 * Beside the offer of another try: makes it once the service is within reach again, as soon as it can be seen. Whoever
 * pulls the screen down makes it themselves.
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
  // Screens that load whenever they come to the front have taken this away by then.
  useEffect(() => (isDue && isSeen ? afterInteractions(() => retryNow()) : undefined), [isDue, isSeen]);
  return null;
}
