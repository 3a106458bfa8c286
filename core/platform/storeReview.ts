import { hasAction, isAvailableAsync, requestReview } from 'expo-store-review';

/** Opens the store's rating prompt if the device supports it. */
export async function requestStoreReview(): Promise<void> {
  if ((await isAvailableAsync()) && (await hasAction())) await requestReview();
}
