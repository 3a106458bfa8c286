import { Dimensions } from 'react-native';

import { isBrowser } from './system';

/** In a browser, the app is shown in a centred column that is never wider than a large phone. */
const MAX_COLUMN_WIDTH = 430;

const { width, height } = Dimensions.get('window');
/**
 * All screens except full-screen videos are in portrait orientation. But if the phone is held sideways while the app starts,
 * the system reports the width and height of landscape orientation. So swap them in this case.
 */
const measured = isBrowser ? { width, height } : { width: Math.min(width, height), height: Math.max(width, height) };

// The size of the app: the phone's screen, or the column in a browser. It's measured only once, when the app starts.
export const windowWidth = isBrowser ? Math.min(measured.width, MAX_COLUMN_WIDTH) : measured.width;
export const windowHeight = measured.height;
