import { Platform } from 'react-native';

// Use these constants instead of `Platform.OS`, which is "web" in browsers. The browser build behaves like an Android phone
// or an iPhone, so `isAndroid` or `isIos` is true there, too. In browsers, `system.web.ts` replaces this file.
export const isIos = Platform.OS === 'ios';
export const isAndroid = !isIos;
export const isBrowser: boolean = false;
