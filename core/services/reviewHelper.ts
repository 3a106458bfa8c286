import { requestStoreReview } from '@/core/platform/storeReview';
import { KEY_LAST_TIME_REVIEW, KEY_REVIEW } from '@/core/storage/keys';
import { getLocalStorage, setLocalStorage } from '@/core/storage/localStorage';
import { reviewDispatcher } from '@/core/store/review';
import { appStore } from '@/core/store/store';
import { readNumber } from '@/core/util/read';

const A_DAY = 86_400;
/** To see first what has come of it, in milliseconds. */
const PROMPT_DELAY_MS = 1000;

/** Asks for a review in the app store when it is time: once a day at most, and never after the member gave one. */
export async function showReviewIfNotYet(): Promise<void> {
  const lastTime = readNumber(await getLocalStorage(KEY_LAST_TIME_REVIEW));
  const now = Math.floor(Date.now() / 1000);
  if (now - lastTime < A_DAY) return;
  await setLocalStorage(KEY_LAST_TIME_REVIEW, String(now));
  if (!(await getLocalStorage(KEY_REVIEW))) appStore.dispatch(reviewDispatcher.setReview(true));
}

/** Whoever has gone on to another screen in the meantime isn't disturbed there. */
export function scheduleReviewPrompt({ isUnfocused }: { isUnfocused: () => boolean }): void {
  setTimeout(() => {
    if (!isUnfocused()) void showReviewIfNotYet();
  }, PROMPT_DELAY_MS);
}

/** Remembers that the member reviews the app, and opens the store's own prompt. */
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
