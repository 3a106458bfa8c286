import { createContext, useContext, useEffect, useEffectEvent, useState } from 'react';

import { afterInteractions } from '@/core/util/afterInteractions';
import { onRetrySignal } from '@/core/util/retrySignal';

import { useIsScreenFocused } from '../screen/useIsScreenFocused';

/**
 * True if the screen is offline and will reload its data by itself when the phone is online again. In this case, `AutoRetry`
 * does nothing. Wrap content that the screen doesn't reload in a provider with the value false.
 *
 * Without this context, `AutoRetry` would replace the posts of the timeline while a song is playing. It would also load the posts
 * of a hidden page twice.
 */
export const ReloadsOnReconnect = createContext(false);

/** False inside a page that is hidden, because another page of `SlidingPages` is visible. */
export const IsPageShown = createContext(true);

/**
 * Render this beside a retry button. Calls `onRetry` as soon as the phone is online again and the button is visible. Does
 * nothing after pull-to-refresh, because the screen reloads its data anyway.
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
  // Some screens reload their data when they are focused, and remove this component while they load. So wait until the screen
  // has been rendered. Otherwise, the data would be loaded twice.
  useEffect(() => (isDue && isSeen ? afterInteractions(() => retryNow()) : undefined), [isDue, isSeen]);
  return null;
}
