import { isBrowser } from './system';
import { windowHeight, windowWidth } from './window';

const aspectRatio = (): number => windowHeight / windowWidth;
/** A low browser window is still as wide as a phone. */
export const isTabletOrIpad = (): boolean => !isBrowser && aspectRatio() < 1.6;
