import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { keyValue } from '@/core/platform/keyValue';
import { askForStoreReview } from '@/core/platform/storeReview';
import { showReviewIfNotYet } from '@/core/services/reviewHelper';
import { appStore } from '@/core/store/store';
import { ReviewPrompt } from './ReviewPrompt';

jest.mock('@/core/platform/storeReview');
jest.mock('@/core/platform/reports', () => ({ notify: jest.fn(), leaveBreadcrumb: jest.fn() }));

test('one prompt, however many screens are open', async () => {
  render(
    <Provider store={appStore}>
      <ReviewPrompt />
      <ReviewPrompt />
      <ReviewPrompt />
    </Provider>,
  );
  await act(showReviewIfNotYet);
  expect(askForStoreReview).toHaveBeenCalledTimes(1);
  expect(appStore.getState().review.review).toBe(false);
  expect(await keyValue.get('@velumo:review')).toBeTruthy();
});
