import { Platform } from 'react-native';

/** The one place that knows which system the app behaves as. */
export const isIos = Platform.OS === 'ios';
export const isAndroid = !isIos;
export const isBrowser: boolean = false;
