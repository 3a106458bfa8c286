import { hasAction, isAvailableAsync, requestReview } from 'expo-store-review';

/** Opens the review dialog of the Play Store or the App Store, if the phone supports it. */
export async function requestStoreReview(): Promise<void> {
  if ((await isAvailableAsync()) && (await hasAction())) await requestReview();
}
