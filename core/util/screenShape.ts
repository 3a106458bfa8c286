import { isBrowser } from './system';
import { windowHeight, windowWidth } from './window';

const aspectRatio = (): number => windowHeight / windowWidth;
/** A browser window may be low, but the app in it is still as wide as on a phone. So a browser never counts as a tablet. */
export const isTabletOrIpad = (): boolean => !isBrowser && aspectRatio() < 1.6;
