import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { materialIcons } from '@/assets/fonts/fontFiles';
import MATERIAL_GLYPHS from '@/assets/fonts/MaterialCommunityIcons.json';
import { loadFonts } from '@/core/platform/assets';
import { GREY, GREY80, PALE_LIGHT_BLUE_TWO } from '@/core/util/colors';
import { onRetrySignal } from '@/core/util/retrySignal';
import { ICON_SIZE, WP1, WP100, WP4, WP5 } from '@/core/util/sizes';
import type { IconSize } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';
import { TOUCH_OPACITY } from '../layout/sharedStyles';

interface IconSet {
  glyphMap: IconFont['glyphs'];
  getFontFamily: () => string;
  font: Parameters<typeof loadFonts>[0];
}

/** Most icons come from this font. It only contains the icons that the app uses, and is loaded when the app starts. */
const MATERIAL: IconSet = {
  glyphMap: MATERIAL_GLYPHS,
  getFontFamily: () => 'material-community',
  font: materialIcons,
};

/**
 * The icon fonts of the app. Each font is loaded when one of its icons is first shown. Loading all of them at the start
 * would slow down the first screen in browsers, because their tables of icon names are large.
 */
const FAMILIES = {
  AntDesign: () => import('@expo/vector-icons/AntDesign'),
  Entypo: () => import('@expo/vector-icons/Entypo'),
  EvilIcons: () => import('@expo/vector-icons/EvilIcons'),
  Feather: () => import('@expo/vector-icons/Feather'),
  FontAwesome: () => import('@expo/vector-icons/FontAwesome'),
  FontAwesome5: async (name: string): Promise<{ default: IconSet }> => {
    const { default: family } = await import('@expo/vector-icons/FontAwesome5');
    return { default: family.StyledIconSet('regular', name) };
  },
  Ionicons: () => import('@expo/vector-icons/Ionicons'),
  MaterialCommunityIcons: async () => ({ default: MATERIAL }),
  MaterialIcons: () => import('@expo/vector-icons/MaterialIcons'),
};
export type IconType = keyof typeof FAMILIES;

interface IconFont {
  fontFamily: string;
  glyphs: Readonly<Record<string, number | string | undefined>>;
}

const fonts = new Map<string, IconFont>();
const loadingFonts = new Map<string, Promise<IconFont>>();

/**
 * Returns the key of an icon's font in `fonts`. FontAwesome5 consists of three fonts, and the name of the icon determines
 * which of them is used. So for FontAwesome5, the key also contains this name.
 */
const keyOf = (type: IconType, name: string): string => (type === 'FontAwesome5' ? `${type} ${name}` : type);

async function fetchFont(type: IconType, name: string): Promise<IconFont> {
  const { default: Family } = await FAMILIES[type](name);
  await loadFonts(Family.font);
  const font = { fontFamily: Family.getFontFamily(), glyphs: Family.glyphMap };
  fonts.set(keyOf(type, name), font);
  return font;
}

/** Loads an icon font. If several icons need the same font, it is only loaded once. */
export function loadIcons(type: IconType, name = ''): Promise<IconFont> {
  const key = keyOf(type, name);
  const cached = fonts.get(key);
  if (cached) return Promise.resolve(cached);
  const font = loadingFonts.get(key) ?? fetchFont(type, name).finally(() => loadingFonts.delete(key));
  loadingFonts.set(key, font);
  return font;
}

function characterOf({ fontFamily, glyphs }: IconFont, name: string): string {
  const glyph = glyphs[RENAMED[name] ?? name];
  if (glyph === undefined && __DEV__) {
    const hint = glyphs === MATERIAL_GLYPHS ? '. To add new icons to the font, run `npx tsx assets/source/draw.ts font`' : '';
    console.warn(`${fontFamily} has no glyph "${name}"${hint}`);
  }
  return typeof glyph === 'number' ? String.fromCodePoint(glyph) : (glyph ?? '');
}

/** Draws an icon as a character of its font. The space stays empty until the font is loaded. */
function Glyph({ type, name, size, color }: { type: IconType; name: string; size: number; color: string }) {
  const [, rerender] = useState<IconFont>();
  const font = fonts.get(keyOf(type, name));
  const isMissing = !font;
  useEffect(() => {
    if (!isMissing) return undefined;
    // If the font has been loaded since the last render, `loadIcons` resolves at once, and the icon is rendered.
    const load = () => void loadIcons(type, name).then(rerender, () => undefined);
    load();
    return onRetrySignal(load);
  }, [type, name, isMissing]);
  if (!font) return null;
  return (
    <Text
      aria-hidden
      selectable={false}
      allowFontScaling={false}
      style={[styles.glyph, { fontFamily: font.fontFamily, fontSize: size, color }]}
    >
      {characterOf(font, name)}
    </Text>
  );
}

/** Maps old icon names, which newer versions of the icon fonts no longer contain, to their replacements. */
const RENAMED: Readonly<Record<string, string | undefined>> = {
  'ios-arrow-back': 'chevron-back',
  'ios-arrow-forward': 'chevron-forward',
  'ios-arrow-up': 'chevron-up',
  'ios-arrow-down': 'chevron-down',
  'ios-close': 'close',
  apple1: 'apple',
};

/** In newer versions of AntDesign, the magnifier is a filled shape. So `Icon` uses the magnifier of another font instead. */
const isMagnifier = (name: string, type: IconType) => type === 'AntDesign' && /^search1?$/.test(name);

/** Labels for screen readers. They are used if an icon can be pressed and has no `accessibilityLabel`. */
const LABELS: readonly (readonly [RegExp, string])[] = [
  [/^(chevron|arrow|ios-arrow)-?(thin-)?(left|back)$|^left$/, 'Kembali'],
  [/close|^cross$|^x$/, 'Tutup'],
  [/search|magnify/, 'Cari'],
  [/^dots|more-(vert|horiz)|^ellipsis/, 'Opsi lainnya'],
  [/share/, 'Bagikan'],
  [/trash|delete/, 'Hapus'],
  [/pencil|edit/, 'Ubah'],
  [/^plus|^add/, 'Tambah'],
];
const labelOf = (name: string) => LABELS.find(([pattern]) => pattern.test(name))?.[1] ?? name.replace(/[-_]/g, ' ');

const BACKGROUNDS = {
  none: { extra: 0, backgroundStyle: {} },
  'dark-circle': { extra: 2 * WP1, backgroundStyle: { padding: WP1, backgroundColor: GREY80, borderRadius: 100 } },
  'pale-light-circle': { extra: WP5, backgroundStyle: { backgroundColor: PALE_LIGHT_BLUE_TWO, borderRadius: WP100 } },
} as const;
export type IconBackground = keyof typeof BACKGROUNDS;

interface IconProps {
  name: string;
  type?: IconType;
  size?: IconSize | number;
  color?: string;
  background?: IconBackground;
  backgroundColor?: string;
  centered?: boolean;
  marginRight?: boolean;
  onPress?: () => void;
  onLongPress?: () => void;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

export function Icon({
  name,
  type = 'AntDesign',
  size = 'small',
  color = GREY,
  background = 'none',
  backgroundColor,
  centered = false,
  marginRight = false,
  onPress,
  onLongPress,
  accessibilityLabel,
  style,
}: IconProps) {
  const side = typeof size === 'number' ? size : ICON_SIZE[size];
  const { extra, backgroundStyle } = BACKGROUNDS[background];
  const box = [
    styles.box,
    { width: side + extra, height: side + extra, alignSelf: centered ? 'center' : 'flex-start' } as const,
    marginRight && styles.marginRight,
    backgroundStyle,
    backgroundColor !== undefined && { backgroundColor },
    style,
  ];
  const [family, iconName] = isMagnifier(name, type) ? (['MaterialCommunityIcons', 'magnify'] as const) : [type, name];
  const glyph = <Glyph type={family} name={iconName} size={side} color={color} />;
  if (!onPress && !onLongPress) return <View style={box}>{glyph}</View>;
  return (
    <Touchable
      onPress={onPress}
      onLongPress={onLongPress}
      opacity={TOUCH_OPACITY}
      accessibilityLabel={accessibilityLabel ?? labelOf(name)}
      style={box}
    >
      {glyph}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  marginRight: { marginRight: WP4 },
  // By default, Android adds space above and below a character, so the icon wouldn't be centred.
  glyph: { includeFontPadding: false, fontWeight: 'normal', fontStyle: 'normal' },
});
