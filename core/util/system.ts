import { Platform } from 'react-native';

/**
 * The platform whose behaviour the app follows. Use these constants instead of `Platform.OS`, because the browser build can
 * also behave like iOS.
 */
export const isIos = Platform.OS === 'ios';
export const isAndroid = !isIos;
export const isBrowser: boolean = false;
