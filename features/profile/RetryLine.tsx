import { useState } from 'react';

import { waitForRequests } from '@/core/api/waitForRequests';
import { Loader } from '@/ui/kit/states/Loader';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';

/** Over what couldn't be loaded again; the loader takes its place during the next try. */
export function RetryLine({ onRetry }: { onRetry?: () => unknown }) {
  const [isRetrying, setRetrying] = useState(false);
  const retry = async () => {
    setRetrying(true);
    await waitForRequests(() => onRetry?.());
    setRetrying(false);
  };
  return isRetrying ? <Loader isLoading size="mini" /> : <LoadFailed small onRetry={() => void retry()} />;
}
