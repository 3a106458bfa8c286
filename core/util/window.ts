import { Dimensions } from 'react-native';

import { isBrowser } from './system';

/** In a browser the app stands in a centred column that is never wider than a large phone. */
const MAX_COLUMN_WIDTH = 430;

const { width, height } = Dimensions.get('window');
/** Phones are held upright. One that lies on its side while the app starts still tells its measures that way. */
const measured = isBrowser ? { width, height } : { width: Math.min(width, height), height: Math.max(width, height) };

/** The window as the app sees it: the phone's screen, or the column in a browser. Measured once. */
export const windowWidth = isBrowser ? Math.min(measured.width, MAX_COLUMN_WIDTH) : measured.width;
export const windowHeight = measured.height;
