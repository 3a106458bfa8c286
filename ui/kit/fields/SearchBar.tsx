import type { ReactNode, Ref } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { GREY, GREY_CALM_SEMI, GREY_DISABLE, PALE_GREY, SHIP_GREY, WHITE, WHITE_MILK } from '@/core/util/colors';
import { FONT_SIZE, LOADER_SIZE, WP3, WP4 } from '@/core/util/sizes';

import { SHADOW_STYLE } from '../layout/sharedStyles';
import { Icon } from '../pictures/Icon';
import { Image } from '../pictures/Image';
import { Loader } from '../states/Loader';
import { fontOf } from '../texts/fonts';

import { FIELD_STYLE, PLACEHOLDER_COLOR } from './fieldStyle';

interface VariantStyle {
  color: string;
  placeholderColor: string;
  searchIcon: ReactNode;
  clearIcon: string;
  style: StyleProp<ViewStyle>;
}

const MAGNIFIER = require('@/assets/icons/newMagnifierGlass.png');

const variantStyles = StyleSheet.create({
  box: { backgroundColor: PALE_GREY, borderRadius: 6 },
  pill: { backgroundColor: WHITE_MILK, borderRadius: 100 },
  raised: { backgroundColor: WHITE, borderRadius: 100, borderWidth: 1, borderColor: GREY_CALM_SEMI },
});

const VARIANTS = {
  box: {
    color: SHIP_GREY,
    placeholderColor: PLACEHOLDER_COLOR,
    searchIcon: <Icon centered type="MaterialCommunityIcons" name="magnify" size="large" color={SHIP_GREY} />,
    clearIcon: 'close',
    style: variantStyles.box,
  },
  pill: {
    color: GREY,
    placeholderColor: GREY_DISABLE,
    searchIcon: <Icon centered name="search1" color={GREY} />,
    clearIcon: 'close',
    style: variantStyles.pill,
  },
  raised: {
    color: GREY,
    placeholderColor: GREY_DISABLE,
    searchIcon: <Image source={MAGNIFIER} size={14} />,
    clearIcon: 'close-circle',
    style: [variantStyles.raised, SHADOW_STYLE.shadowThin],
  },
} as const satisfies Record<string, VariantStyle>;

interface Props {
  value: string;
  onChangeText: (text: string) => void;
  onClear: () => void;
  variant?: keyof typeof VARIANTS;
  placeholder?: string;
  accessibilityLabel?: string;
  /** Shows a spinner while the results for the typed text are loading. */
  isBusy?: boolean;
  autoFocus?: boolean;
  onFocus?: () => void;
  innerRef?: Ref<TextInput>;
  style?: StyleProp<ViewStyle>;
}

export const SearchBar = ({
  value,
  onChangeText,
  onClear,
  variant = 'box',
  placeholder,
  accessibilityLabel,
  isBusy,
  autoFocus,
  onFocus,
  innerRef,
  style,
}: Props) => {
  const { color, placeholderColor, searchIcon, clearIcon, style: variantStyle } = VARIANTS[variant];
  return (
    <View style={[styles.field, variantStyle, style]}>
      {searchIcon}
      <TextInput
        ref={innerRef}
        value={value}
        onChangeText={onChangeText}
        onFocus={onFocus}
        autoFocus={autoFocus}
        placeholder={placeholder}
        placeholderTextColor={placeholderColor}
        aria-label={accessibilityLabel || placeholder || 'Cari'}
        autoCorrect={false}
        returnKeyType="search"
        style={[FIELD_STYLE.singleLine, styles.text, { color }]}
      />
      {value && isBusy ? (
        <View aria-label="Mencari" style={styles.busy}>
          <Loader isLoading size="tiny" />
        </View>
      ) : null}
      {value && !isBusy ? (
        <Icon centered name={clearIcon} color={color} accessibilityLabel="Hapus teks" onPress={onClear} />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: WP4 },
  busy: { width: LOADER_SIZE.tiny, height: LOADER_SIZE.tiny },
  text: { marginHorizontal: WP3, fontSize: FONT_SIZE.mini, fontFamily: fontOf('Circular', 300) },
});
