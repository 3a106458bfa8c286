import { windowHeight, windowWidth } from './window';

export const aspectRatio = (): number => windowHeight / windowWidth;
export const isTabletOrIpad = (): boolean => aspectRatio() < 1.6;
