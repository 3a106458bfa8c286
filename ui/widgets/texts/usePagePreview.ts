import { useEffect, useState } from 'react';

import { cachedPagePreview, fetchPagePreview } from '@/core/services/pagePreviewLoader';
import { afterInteractions } from '@/core/util/afterInteractions';
import type { PagePreview } from '@/core/util/pagePreview';
import { onRetrySignal } from '@/core/util/retrySignal';

interface Answer {
  address: string;
  page: PagePreview | null;
}

/** What the page at an address says about itself; undefined while it is asked for, null when it can't be read. */
export function usePagePreview(address: string | undefined): PagePreview | null | undefined {
  const [answer, setAnswer] = useState<Answer>();
  useEffect(() => {
    if (!address || cachedPagePreview(address)) return undefined;
    let isWanted = true;
    const answered = (page: PagePreview | null) => isWanted && setAnswer({ address, page });
    const fetchPreview = () => isWanted && void fetchPagePreview(address).then(answered, () => answered(null));
    // What flies past in a long list isn't asked for.
    afterInteractions(fetchPreview);
    const unsubscribe = onRetrySignal(fetchPreview);
    return () => {
      isWanted = false;
      unsubscribe();
    };
  }, [address]);
  if (!address) return undefined;
  return cachedPagePreview(address) ?? (answer?.address === address ? answer.page : undefined);
}
