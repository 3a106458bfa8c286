import { loadFonts } from './assets';

/** Fonts that nothing waits for. */
export const followFonts = loadFonts;
