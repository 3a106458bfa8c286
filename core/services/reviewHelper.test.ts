import AsyncStorage from '@react-native-async-storage/async-storage';

import { keyValue } from '@/core/platform/keyValue';
import { reviewDispatcher } from '@/core/store/review';
import { appStore } from '@/core/store/store';

import { scheduleReviewPrompt, showReviewIfNotYet } from './reviewHelper';

const DAY_S = 86_400;

beforeEach(async () => {
  await AsyncStorage.clear();
  appStore.dispatch(reviewDispatcher.setReview(false));
});

test.each([
  ['if nothing is stored', null, null, true, true],
  ['less than a day after the last time', DAY_S - 10, null, false, false],
  ['a day after the last time', DAY_S, null, true, true],
  ['after the member has given a review', DAY_S, 'yesterday', false, true],
])('asks for a review only if it is due: %s', async (_, secondsAgo, reviewed, isDue, isTimeMoved) => {
  const now = Math.floor(Date.now() / 1000);
  const stored = secondsAgo === null ? null : String(now - secondsAgo);
  if (stored) await keyValue.set('@velumo:reviewlasttime', stored);
  if (reviewed) await keyValue.set('@velumo:review', reviewed);
  await showReviewIfNotYet();
  expect(appStore.getState().review.review).toBe(isDue);
  expect((await keyValue.get('@velumo:reviewlasttime')) !== stored).toBe(isTimeMoved);
});

test.each([true, false])('asks a moment later if the screen is then still in front: %s', async (isInFront) => {
  jest.useFakeTimers();
  scheduleReviewPrompt({ isInFront: () => isInFront });
  await jest.runAllTimersAsync();
  expect(appStore.getState().review.review).toBe(isInFront);
});
