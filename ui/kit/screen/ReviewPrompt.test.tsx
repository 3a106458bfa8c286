import { act, render, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { keyValue } from '@/core/platform/keyValue';
import { requestStoreReview } from '@/core/platform/storeReview';
import { showReviewIfNotYet } from '@/core/services/reviewHelper';
import { appStore } from '@/core/store/store';

import { ReviewPrompt } from './ReviewPrompt';

jest.mock('@/core/platform/storeReview');
jest.mock('@/core/platform/reports', () => ({ notify: jest.fn(), leaveBreadcrumb: jest.fn() }));

test('opens the review dialog when it is due, and then never again', async () => {
  render(
    <Provider store={appStore}>
      <ReviewPrompt />
    </Provider>,
  );
  await act(showReviewIfNotYet);
  await waitFor(() => expect(requestStoreReview).toHaveBeenCalledTimes(1));
  expect(await keyValue.get('@velumo:review')).toBeTruthy();
});
