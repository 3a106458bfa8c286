import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, Text as NativeText } from 'react-native';
import type { TextProps as NativeTextProps } from 'react-native';

import { GREY } from '@/core/util/colors';
import { FONT_SIZE } from '@/core/util/sizes';
import type { FontSize } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';
import { truncate, maxCharacters } from '@/core/util/truncate';

import { fontOf, FONTS } from './fonts';
import type { FontFamily } from './fonts';
import { splitByWords } from './splitByWords';

export interface TextProps extends Omit<NativeTextProps, 'children'> {
  size?: FontSize;
  color?: string;
  type?: FontFamily;
  /** From 100 to 700. If the font family doesn't have this weight, the default font is used. */
  weight?: number | `${number}`;
  /** The name of a font, for example "CircularBook". Overrides `type` and `weight`. */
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

/**
 * Returns the same style object for all texts that look the same. Browsers then reuse its CSS rules, which makes long lists
 * faster.
 */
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
    // Phones and browsers also measure the part of a text that isn't visible. A very long text by a member could block a
    // list for seconds, so cut it off first.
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
        // Letters become at most twice as large as normal, as on Android. iPhones offer even larger letters, which would push the
        // buttons of dialogs out of the window.
        maxFontSizeMultiplier={2}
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

/**
 * In browsers, members can scroll by dragging with the mouse. On a text with this attribute, dragging selects the text
 * instead. `BrowserDrag` can't check the style `userSelect` for this, because in Safari every text has that style.
 */
const SELECTABLE = { dataSet: { selectable: true } };

// If the number of lines is limited, browsers cut off the lower part of letters such as g, j and y. The padding prevents
// this.
const padding = StyleSheet.create({ below: { paddingBottom: 2, marginBottom: -2 } });

const highlights = StyleSheet.create({
  OpenSans: { fontFamily: FONTS.OpenSans[500] },
  SansPro: { fontFamily: FONTS.SansPro[500] },
  NeoSans: { fontFamily: FONTS.NeoSans[500] },
  KotoriRose: { fontFamily: FONTS.KotoriRose[500] },
  Circular: { fontFamily: FONTS.Circular[500] },
});
