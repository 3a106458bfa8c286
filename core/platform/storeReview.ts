import { hasAction, isAvailableAsync, requestReview } from 'expo-store-review';

/** Opens the store's own review prompt, where the device has one. */
export async function requestStoreReview(): Promise<void> {
  if ((await isAvailableAsync()) && (await hasAction())) await requestReview();
}
