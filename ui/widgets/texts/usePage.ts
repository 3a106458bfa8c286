import { useEffect, useState } from 'react';

import { knownPage, readPage } from '@/core/services/pageReader';
import { afterInteractions } from '@/core/util/afterInteractions';
import type { PagePreview } from '@/core/util/pagePreview';
import { onSecondTry } from '@/core/util/SecondTry';

interface Answer {
  address: string;
  page: PagePreview | null;
}

/** What the page at an address says about itself; undefined while it is asked for, null when it can't be read. */
export function usePage(address: string | undefined): PagePreview | null | undefined {
  const [answer, setAnswer] = useState<Answer>();
  useEffect(() => {
    if (!address || knownPage(address)) return undefined;
    let isWanted = true;
    const answered = (page: PagePreview | null) => isWanted && setAnswer({ address, page });
    const ask = () => isWanted && void readPage(address).then(answered, () => answered(null));
    // What flies past in a long list isn't asked for.
    afterInteractions(ask);
    const stopListening = onSecondTry(ask);
    return () => {
      isWanted = false;
      stopListening();
    };
  }, [address]);
  if (!address) return undefined;
  return knownPage(address) ?? (answer?.address === address ? answer.page : undefined);
}
