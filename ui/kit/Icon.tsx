import type { Icon as IconSet } from '@expo/vector-icons/build/createIconSet';
import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { GREY, GREY80, PALE_LIGHT_BLUE_TWO } from '@/core/util/colors';
import { ICON_SIZE, WP1, WP100, WP4, WP5 } from '@/core/util/sizes';
import type { IconSize } from '@/core/util/sizes';

import { TOUCH_OPACITY } from './sharedStyles';
import { Touchable } from './Touchable';

interface GlyphProps {
  name: string;
  size: number;
  color: string;
}

/** One icon font; a glyph that it doesn't have leaves its place empty. */
function family<G extends string, F extends string>(load: () => Promise<{ default: IconSet<G, F> }>) {
  return lazy(async () => {
    const { default: Family } = await load();
    const isGlyph = (name: string): name is G => name in Family.glyphMap;
    return {
      default: ({ name, size, color }: GlyphProps) => {
        if (!isGlyph(name)) {
          if (__DEV__) console.warn(`${Family.getFontFamily()} has no glyph "${name}"`);
          return null;
        }
        // The glyph is a letter of its font: nothing to read out.
        return <Family name={name} size={size} color={color} aria-hidden style={styles.glyph} />;
      },
    };
  });
}

/**
 * The icon fonts that the app draws from. Each comes with the first glyph that needs it: together their tables of names
 * would be a quarter of what a browser loads before the first screen.
 */
const FAMILIES = {
  AntDesign: family(() => import('@expo/vector-icons/AntDesign')),
  Entypo: family(() => import('@expo/vector-icons/Entypo')),
  FontAwesome: family(() => import('@expo/vector-icons/FontAwesome')),
  Ionicons: family(() => import('@expo/vector-icons/Ionicons')),
  MaterialCommunityIcons: family(() => import('@expo/vector-icons/MaterialCommunityIcons')),
  MaterialIcons: family(() => import('@expo/vector-icons/MaterialIcons')),
};
export type IconType = keyof typeof FAMILIES;

/** Names that the fonts have given up since. */
const RENAMED: Readonly<Record<string, string | undefined>> = {
  'ios-arrow-back': 'chevron-back',
  'ios-arrow-forward': 'chevron-forward',
  'ios-arrow-up': 'chevron-up',
  'ios-arrow-down': 'chevron-down',
  'ios-close': 'close',
  search1: 'search',
  apple1: 'apple',
};

/** What screen readers say for a glyph that is pressed by itself. */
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
  none: { extra: 0, look: {} },
  'dark-circle': { extra: 2 * WP1, look: { padding: WP1, backgroundColor: GREY80, borderRadius: 100 } },
  'pale-light-circle': { extra: WP5, look: { backgroundColor: PALE_LIGHT_BLUE_TWO, borderRadius: WP100 } },
} as const;
export type IconBackground = keyof typeof BACKGROUNDS;

export interface IconProps {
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
  const { extra, look } = BACKGROUNDS[background];
  const box = [
    styles.box,
    { width: side + extra, height: side + extra, alignSelf: centered ? 'center' : 'flex-start' } as const,
    marginRight && styles.marginRight,
    look,
    backgroundColor !== undefined && { backgroundColor },
    style,
  ];
  const Glyph = FAMILIES[type];
  const glyph = (
    <Suspense>
      <Glyph name={RENAMED[name] ?? name} size={side} color={color} />
    </Suspense>
  );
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
  // Taller than its font size otherwise, and then off the middle.
  glyph: { includeFontPadding: false },
});
