import { useEffect, useSyncExternalStore } from 'react';
import { connect } from 'react-redux';

import { ErrorReporter } from '@/core/platform/errorReporter';
import { storeReviewAction } from '@/core/services/reviewHelper';
import { reviewDispatcher } from '@/core/store/review';
import type { RootState } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';

import { isSheetOpen, watchSheets } from '../sheets/SheetWindow';

interface Props {
  isReview: boolean;
  setReview: (isReview: boolean) => void;
}

/** Draws nothing: it opens the store's review prompt when it is due, and not over what the member is just being told. */
function ReviewPromptHost({ isReview, setReview }: Props) {
  const isBusy = useSyncExternalStore(watchSheets, isSheetOpen);
  useEffect(() => {
    // Every open screen holds one of these. The first to see the flag lowers it, and the others find it lowered.
    if (!isReview || isBusy || !appStore.getState().review.review) return;
    setReview(false);
    storeReviewAction().catch(ErrorReporter.notify);
  }, [isReview, isBusy, setReview]);

  return null;
}

export const ReviewPrompt = connect(({ review }: RootState) => ({ isReview: review.review }), {
  setReview: reviewDispatcher.setReview,
})(ReviewPromptHost);
