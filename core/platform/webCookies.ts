import { NativeModules } from 'react-native';

/**
 * Deletes cookies when the member signs out. On Android, web pages in the app and the app's own requests use the same cookies.
 * So this also signs the member out of all websites that they have opened in the app. On iOS, it only deletes the cookies of
 * the app's own requests. In browsers, it does nothing.
 */
export const clearWebCookies = (): void => NativeModules.Networking?.clearCookies(() => undefined);
