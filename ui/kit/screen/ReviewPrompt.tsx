import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { ErrorReporter } from '@/core/platform/errorReporter';
import { storeReviewAction } from '@/core/services/reviewHelper';
import type { RootState } from '@/core/store/rootReducer';

/** Opens the review dialog of the app store after `showReviewIfNotYet` has requested it. */
export function ReviewPrompt() {
  const isDue = useSelector(({ review }: RootState) => review.review);
  useEffect(() => {
    if (isDue) storeReviewAction().catch(ErrorReporter.notify);
  }, [isDue]);
  return null;
}
