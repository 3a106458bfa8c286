import { Platform } from 'react-native';

// Use these constants instead of `Platform.OS`. In a browser, either `isIos` or `isAndroid` is also true, because the
// browser build behaves like one of the two.
export const isIos = Platform.OS === 'ios';
export const isAndroid = !isIos;
export const isBrowser: boolean = false;
