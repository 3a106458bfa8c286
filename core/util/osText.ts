import { isIos } from '@/core/platform/system';

export const osText = (android: string, ios: string): string => (isIos ? ios : android);
