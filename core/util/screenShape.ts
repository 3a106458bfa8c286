import { isBrowser } from './system';
import { windowHeight, windowWidth } from './window';

const aspectRatio = (): number => windowHeight / windowWidth;

/** A browser never counts as a tablet: even in a low window, the app is only as wide as on a phone. */
export const isTabletOrIpad = (): boolean => !isBrowser && aspectRatio() < 1.6;
