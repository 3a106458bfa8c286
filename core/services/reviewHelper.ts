import { requestStoreReview } from '@/core/platform/storeReview';
import { KEY_LAST_TIME_REVIEW, KEY_REVIEW } from '@/core/storage/keys';
import { getLocalStorage, setLocalStorage } from '@/core/storage/localStorage';
import { reviewDispatcher } from '@/core/store/review';
import { appStore } from '@/core/store/store';
import { readNumber } from '@/core/util/read';

const DAY_S = 86_400;
/** The delay before the app asks for a review, so that the member first sees the result of their last action. */
const PROMPT_DELAY_MS = 1000;

/** Asks for a review in the app store, at most once a day. Never asks again after the member has given a review. */
export async function showReviewIfNotYet(): Promise<void> {
  try {
    const lastTime = readNumber(await getLocalStorage(KEY_LAST_TIME_REVIEW));
    const now = Math.floor(Date.now() / 1000);
    if (now - lastTime < DAY_S) return;
    await setLocalStorage(KEY_LAST_TIME_REVIEW, String(now));
    if (!(await getLocalStorage(KEY_REVIEW))) appStore.dispatch(reviewDispatcher.setReview(true));
  } catch {
    // If the time can't be stored, don't ask for a review. Otherwise, the app would ask several times a day.
  }
}

/** Asks for a review after a short delay, unless the member has already opened another screen. */
export function scheduleReviewPrompt({ isInFront }: { isInFront: () => boolean }): void {
  setTimeout(() => {
    if (isInFront()) void showReviewIfNotYet();
  }, PROMPT_DELAY_MS);
}

/**
 * Opens the review dialog of the app store. Before that, stores the date, so that the app doesn't ask this member again.
 */
export async function storeReviewAction(): Promise<void> {
  await setLocalStorage(KEY_REVIEW, new Date().toString());
  await requestStoreReview();
}

export async function setAddProfile(): Promise<void> {
  appStore.dispatch(reviewDispatcher.setAddProfile(true));
}

export async function clearAddProfile(): Promise<void> {
  appStore.dispatch(reviewDispatcher.clearAddProfile());
}
