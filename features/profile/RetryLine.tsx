import { useState } from 'react';

import { attempt } from '@/core/platform/attempt';
import { Loader } from '@/ui/kit/states/Loader';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';

/**
 * A message with a retry button. It is shown above content whose last reload has failed. During a retry, a spinner replaces
 * the message.
 */
export function RetryLine({ onRetry }: { onRetry?: () => unknown }) {
  const [isRetrying, setRetrying] = useState(false);
  const retry = async () => {
    setRetrying(true);
    await attempt(() => onRetry?.());
    setRetrying(false);
  };
  return isRetrying ? <Loader isLoading size="mini" /> : <LoadFailed small onRetry={() => void retry()} />;
}
