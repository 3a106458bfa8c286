import { useEffect, useSyncExternalStore } from 'react';
import { connect } from 'react-redux';

import { ErrorReporter } from '@/core/platform/errorReporter';
import { storeReviewAction } from '@/core/services/reviewHelper';
import { reviewDispatcher } from '@/core/store/review';
import type { RootState } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';

import { isSheetOpen, watchSheets } from '../sheets/SheetWindow';

import { useIsScreenFocused } from './useIsScreenFocused';

interface Props {
  isReview: boolean;
  setReview: (isReview: boolean) => void;
}

/**
 * Opens the review dialog of the app store after `showReviewIfNotYet` has requested it. Waits until all sheets are closed,
 * but not for alerts. If the member opens another screen before that, the review dialog isn't shown.
 */
function ReviewPromptHost({ isReview, setReview }: Props) {
  const isBusy = useSyncExternalStore(watchSheets, isSheetOpen);
  const isDue = useIsScreenFocused(isReview) && isReview;
  useEffect(() => {
    // Check the Redux store again, because several of these components may be mounted at the same time. The first one sets
    // `review` to false there, so that the others don't open the dialog, too.
    if (!isDue || isBusy || !appStore.getState().review.review) return;
    setReview(false);
    storeReviewAction().catch(ErrorReporter.notify);
  }, [isDue, isBusy, setReview]);
  useEffect(() => (isDue ? () => setReview(false) : undefined), [isDue, setReview]);

  return null;
}

export const ReviewPrompt = connect(({ review }: RootState) => ({ isReview: review.review }), {
  setReview: reviewDispatcher.setReview,
})(ReviewPromptHost);
