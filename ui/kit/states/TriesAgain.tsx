import { createContext, useContext, useEffect, useEffectEvent, useState } from 'react';

import { afterInteractions } from '@/core/util/afterInteractions';
import { onSecondTry } from '@/core/util/SecondTry';

import { useIsInFront } from '../screen/useIsInFront';

/** Of a screen that is covered, and loads its own records again by itself once it isn't. Round others it is false. */
export const LoadsItself = createContext(false);

/** Of a page among several: whether it is the one that shows. */
export const IsPageShown = createContext(true);

/**
 * Beside the offer of another try: makes it once the service is within reach again, as soon as it can be seen. Whoever
 * pulls the screen down makes it themselves.
 */
export function TriesAgain({ onTry }: { onTry: () => unknown }) {
  const [isDue, setDue] = useState(false);
  const loadsItself = useContext(LoadsItself);
  const isPageShown = useContext(IsPageShown);
  const isSeen = useIsInFront() && isPageShown;
  const onSignal = useEffectEvent((wasPulled: boolean) => {
    if (wasPulled || loadsItself) return;
    if (isSeen) onTry();
    else setDue(true);
  });
  const tryNow = useEffectEvent(() => {
    setDue(false);
    onTry();
  });
  useEffect(() => onSecondTry((wasPulled) => onSignal(wasPulled)), []);
  // Screens that load whenever they come to the front have taken this away by then.
  useEffect(() => (isDue && isSeen ? afterInteractions(() => tryNow()) : undefined), [isDue, isSeen]);
  return null;
}
