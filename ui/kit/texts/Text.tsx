import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, Text as NativeText } from 'react-native';
import type { TextProps as NativeTextProps } from 'react-native';

import { GREY } from '@/core/util/colors';
import { FONT_SIZE } from '@/core/util/sizes';
import type { FontSize } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';

import { truncate, maxCharacters } from './truncate';
import { fontOf, FONTS } from './fonts';
import type { FontFamily } from './fonts';
import { splitByWords } from './splitByWords';

export interface TextProps extends Omit<NativeTextProps, 'children'> {
  size?: FontSize;
  color?: string;
  type?: FontFamily;
  /** 100 to 700; a weight that the family lacks gives the default font. */
  weight?: number | `${number}`;
  /** A registered font that replaces the lookup by family and weight. */
  fontFamily?: string;
  lineHeight?: number;
  centered?: boolean;
  /** Words to highlight wherever they occur in the text. */
  searchWords?: readonly string[];
  children?: ReactNode;
}

interface ComputedStyle {
  textAlign: 'center' | 'left';
  color: string;
  fontSize: number;
  fontFamily: string;
  lineHeight: number | undefined;
}

const styleCache = new Map<string, ComputedStyle>();

/** One style for all texts of a look: browsers then share its rules, which makes long lists cheap to draw. */
function cachedStyle(style: ComputedStyle): ComputedStyle {
  const key = Object.values(style).join();
  let known = styleCache.get(key);
  if (!known) {
    known = StyleSheet.create({ style }).style;
    styleCache.set(key, known);
  }
  return known;
}

export class Text extends PureComponent<TextProps> {
  render() {
    const {
      size = 'small',
      color = GREY,
      type = 'Circular',
      weight = 300,
      fontFamily,
      lineHeight,
      centered = false,
      searchWords,
      style,
      children: text,
      ...rest
    } = this.props;
    const { numberOfLines: lines } = rest;
    // All that is given is laid out, also what no line has room for: long texts of others would hold a list up for seconds.
    const children = lines && typeof text === 'string' ? truncate(text, maxCharacters(lines)) : text;
    const base = cachedStyle({
      textAlign: centered ? 'center' : 'left',
      color,
      fontSize: FONT_SIZE[size],
      fontFamily: fontFamily ?? fontOf(type, weight),
      lineHeight,
    });
    return (
      <NativeText
        role={rest.onPress ? 'button' : undefined}
        {...(isBrowser && rest.selectable && SELECTABLE)}
        {...rest}
        style={[base, lines !== undefined && isBrowser && padding.below, style]}
      >
        {typeof children === 'string' && searchWords?.length
          ? splitByWords(children, searchWords).map(({ text, isMatch }, index) =>
              isMatch ? (
                <NativeText key={index} style={highlights[type]}>
                  {text}
                </NativeText>
              ) : (
                text
              ),
            )
          : children}
      </NativeText>
    );
  }
}

/** Tells `BrowserDrag` what a mouse marks. The style alone doesn't: in Safari every text has it. */
const SELECTABLE = { dataSet: { selectable: true } };

// Browsers cut a text with a limit of lines at its box, which ends above the tails of g, j and y.
const padding = StyleSheet.create({ below: { paddingBottom: 2, marginBottom: -2 } });

const highlights = StyleSheet.create({
  OpenSans: { fontFamily: FONTS.OpenSans[500] },
  SansPro: { fontFamily: FONTS.SansPro[500] },
  NeoSans: { fontFamily: FONTS.NeoSans[500] },
  KotoriRose: { fontFamily: FONTS.KotoriRose[500] },
  Circular: { fontFamily: FONTS.Circular[500] },
});
