import { NativeModules } from 'react-native';

/**
 * Signs the member out of all websites that they have opened in the app. On Android, these pages and the app's own requests
 * use the same cookies, so this function of React Native deletes both. On iOS, it only deletes those of the app's requests,
 * and in browsers, it does nothing.
 */
export const clearWebCookies = (): void => NativeModules.Networking?.clearCookies(() => undefined);
