import { isIos } from './system';

export const osText = (android: string, ios: string): string => (isIos ? ios : android);
