import { useEffect, useState } from 'react';

import { cachedPagePreview, fetchPagePreview } from '@/core/services/pagePreviewLoader';
import { afterInteractions } from '@/core/util/afterInteractions';
import type { PagePreview } from '@/core/util/pagePreview';
import { onRetrySignal } from '@/core/util/retrySignal';

interface LoadedPreview {
  url: string;
  page: PagePreview | null;
}

/**
 * The URLs of pages that couldn't be loaded. When the member scrolls back to such a link, no space is reserved for its preview
 * again. Otherwise, the posts would move each time.
 */
const failedUrls = new Set<string>();

/**
 * Returns the title, description and pictures of a web page. Returns undefined while the page is loading or if there is no
 * `url`, and null if the page can't be loaded.
 */
export function usePagePreview(url: string | undefined): PagePreview | null | undefined {
  // Also keep a cached page in the state. The cache is cleared when a guest signs in, but the preview must stay.
  const [loaded, setLoaded] = useState<LoadedPreview | undefined>(() => {
    const page = url && cachedPagePreview(url);
    return page ? { url, page } : undefined;
  });
  useEffect(() => {
    if (!url || cachedPagePreview(url)) return undefined;
    let isWanted = true;
    const onLoaded = (page: PagePreview | null) => isWanted && setLoaded({ url, page });
    const onFailed = () => {
      failedUrls.add(url);
      onLoaded(null);
    };
    const fetchPreview = () => isWanted && void fetchPagePreview(url).then(onLoaded, onFailed);
    // Wait until the app is idle. Otherwise, the app would load the web page of every link that the member quickly scrolls
    // past.
    afterInteractions(fetchPreview);
    const unsubscribe = onRetrySignal(fetchPreview);
    return () => {
      isWanted = false;
      unsubscribe();
    };
  }, [url]);
  if (!url) return undefined;
  const page = cachedPagePreview(url) ?? (loaded?.url === url ? loaded.page : undefined);
  return page === undefined && failedUrls.has(url) ? null : page;
}
