import { isBrowser } from './system';
import { windowHeight, windowWidth } from './window';

const aspectRatio = (): number => windowHeight / windowWidth;

/**
 * Always returns false in a browser, because the app is a column there that is only as wide as a phone. Without this
 * exception, a browser window with a small height would count as a tablet.
 */
export const isTabletOrIpad = (): boolean => !isBrowser && aspectRatio() < 1.6;
