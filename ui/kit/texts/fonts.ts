import type { TextStyle } from 'react-native';

import { isBrowser } from '@/core/util/system';

/** These values differ from the font weights in CSS: 300 is regular, 400 is semi-bold, and 500 is bold. */
type FontWeight = 100 | 200 | 300 | 400 | 500 | 600 | 700;
export type FontFamily = 'OpenSans' | 'SansPro' | 'NeoSans' | 'KotoriRose' | 'Circular';

/** Maps each font weight to a font. `names` contains the fonts for the weights 100 to 700, in this order. */
function byWeight(names: readonly [string, string, string, string, string, string, string]): Record<FontWeight, string> {
  const [w100, w200, w300, w400, w500, w600, w700] = names;
  return { 100: w100, 200: w200, 300: w300, 400: w400, 500: w500, 600: w600, 700: w700 };
}

export const FONTS: Readonly<Record<FontFamily, Readonly<Record<FontWeight, string>>>> = {
  OpenSans: byWeight([
    'OpenSansLight',
    'OpenSansLight',
    'OpenSansRegular',
    'OpenSansSemiBold',
    'OpenSansBold',
    'OpenSansExtraBold',
    'OpenSansExtraBold',
  ]),
  SansPro: byWeight([
    'SansProExtraLight',
    'SansProLight',
    'SansProRegular',
    'SansProSemiBold',
    'SansProBold',
    'SansProExtraBold',
    'SansProExtraBold',
  ]),
  NeoSans: byWeight([
    'NeoSansExtraLight',
    'NeoSansLight',
    'NeoSansRegular',
    'NeoSansSemiBold',
    'NeoSansBold',
    'NeoSansExtraBold',
    'NeoSansExtraBold',
  ]),
  KotoriRose: byWeight([
    'KotoriRoseRegular',
    'KotoriRoseRegular',
    'KotoriRoseRegular',
    'KotoriRoseBold',
    'KotoriRoseBold',
    'KotoriRoseBold',
    'KotoriRoseBold',
  ]),
  Circular: byWeight([
    'CircularBook',
    'CircularBook',
    'CircularBook',
    'CircularMedium',
    'CircularBold',
    'CircularBlack',
    'CircularBlack',
  ]),
};

/** Returns the name of the font for a family and weight. If the family doesn't have the weight, returns the default font. */
export function fontOf(family: FontFamily, weight: number | `${number}`): string {
  const fonts: Readonly<Record<number, string | undefined>> = FONTS[family];
  return fonts[Number(weight)] ?? FONTS.Circular[300];
}

/**
 * Returns the style for italic text. Browsers can slant any font, but phones can't. So phones use two separate italic fonts.
 */
export const italic = (weight: number | `${number}` = 300): TextStyle =>
  isBrowser ? { fontStyle: 'italic' } : { fontFamily: Number(weight) < 500 ? 'ItalicBook' : 'ItalicBold' };
