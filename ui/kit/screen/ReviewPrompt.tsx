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
 * Draws nothing: it opens the store's review prompt when it is due, and not over what the member is just being told. Whoever
 * goes on to another screen meanwhile isn't asked there.
 */
function ReviewPromptHost({ isReview, setReview }: Props) {
  const isBusy = useSyncExternalStore(watchSheets, isSheetOpen);
  const isDue = useIsScreenFocused(isReview) && isReview;
  useEffect(() => {
    // A screen may hold several of these. The first to see the flag lowers it, and the others find it lowered.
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
