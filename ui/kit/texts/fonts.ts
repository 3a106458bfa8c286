import type { TextStyle } from 'react-native';

import { isBrowser } from '@/core/util/system';

/** One step above the usual weight names: 300 is the regular cut, 400 semi-bold, 500 bold. */
type FontWeight = 100 | 200 | 300 | 400 | 500 | 600 | 700;
export type FontFamily = 'OpenSans' | 'SansPro' | 'NeoSans' | 'KotoriRose' | 'Circular';

/** The registered name of the cuts 100 to 700 of a family. */
function cuts(names: readonly [string, string, string, string, string, string, string]): Record<FontWeight, string> {
  const [w100, w200, w300, w400, w500, w600, w700] = names;
  return { 100: w100, 200: w200, 300: w300, 400: w400, 500: w500, 600: w600, 700: w700 };
}

export const FONTS: Readonly<Record<FontFamily, Readonly<Record<FontWeight, string>>>> = {
  OpenSans: cuts([
    'OpenSansLight', 'OpenSansLight', 'OpenSansRegular', 'OpenSansSemiBold', 'OpenSansBold', 'OpenSansExtraBold',
    'OpenSansExtraBold',
  ]),
  SansPro: cuts([
    'SansProExtraLight', 'SansProLight', 'SansProRegular', 'SansProSemiBold', 'SansProBold', 'SansProExtraBold',
    'SansProExtraBold',
  ]),
  NeoSans: cuts([
    'NeoSansExtraLight', 'NeoSansLight', 'NeoSansRegular', 'NeoSansSemiBold', 'NeoSansBold', 'NeoSansExtraBold',
    'NeoSansExtraBold',
  ]),
  KotoriRose: cuts([
    'KotoriRoseRegular', 'KotoriRoseRegular', 'KotoriRoseRegular', 'KotoriRoseBold', 'KotoriRoseBold', 'KotoriRoseBold',
    'KotoriRoseBold',
  ]),
  Circular: cuts([
    'CircularBook', 'CircularBook', 'CircularBook', 'CircularMedium', 'CircularBold', 'CircularBlack', 'CircularBlack',
  ]),
};

/** The registered font of a family's weight; a weight that the family lacks gives the default font. */
export function fontOf(family: FontFamily, weight: number | `${number}`): string {
  const own: Readonly<Record<number, string | undefined>> = FONTS[family];
  return own[Number(weight)] ?? FONTS.Circular[300];
}

/** Browsers slant any font by themselves, phones none: for them there are two slanted cuts of the default one. */
export const italic = (weight: number | `${number}` = 300): TextStyle =>
  isBrowser ? { fontStyle: 'italic' } : { fontFamily: Number(weight) < 500 ? 'ItalicBook' : 'ItalicBold' };
