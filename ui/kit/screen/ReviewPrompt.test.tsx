import { act, render, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { keyValue } from '@/core/platform/keyValue';
import { requestStoreReview } from '@/core/platform/storeReview';
import { showReviewIfNotYet } from '@/core/services/reviewHelper';
import { appStore } from '@/core/store/store';

import { Sheet } from '../sheets/Sheet';

import { ReviewPrompt } from './ReviewPrompt';

jest.mock('@/core/platform/storeReview');
jest.mock('@/core/platform/reports', () => ({ notify: jest.fn(), leaveBreadcrumb: jest.fn() }));

test('opens a single review dialog for all open screens, after the sheet has closed', async () => {
  const screens = (isSheetVisible: boolean) => (
    <Provider store={appStore}>
      <Sheet isVisible={isSheetVisible} />
      <ReviewPrompt />
      <ReviewPrompt />
      <ReviewPrompt />
    </Provider>
  );
  const { rerender } = render(screens(true));
  await act(showReviewIfNotYet);
  expect(requestStoreReview).not.toHaveBeenCalled();
  rerender(screens(false));
  await waitFor(() => expect(requestStoreReview).toHaveBeenCalled());
  expect(requestStoreReview).toHaveBeenCalledTimes(1);
  expect(appStore.getState().review.review).toBe(false);
  expect(await keyValue.get('@velumo:review')).toBeTruthy();
});
