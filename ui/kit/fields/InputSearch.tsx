import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { SHIP_GREY } from '@/core/util/colors';
import { FONT_SIZE, WP2, WP3 } from '@/core/util/sizes';
import type { FontSize } from '@/core/util/sizes';

import { Icon } from '../pictures/Icon';
import { fontOf } from '../texts/fonts';

import { FIELD_STYLE, PLACEHOLDER_COLOR } from './fieldStyle';

interface InputSearchProps {
  size?: FontSize;
  placeholder?: string;
  /** Called with the text when the field loses the focus. */
  onSearch?: (text: string) => void;
}

export function InputSearch({ size = 'small', placeholder = 'Search', onSearch }: InputSearchProps) {
  const [text, setText] = useState('');
  return (
    <View style={styles.box}>
      <Icon centered type="MaterialCommunityIcons" name="magnify" size="tiny" color="white" background="dark-circle" />
      <TextInput
        value={text}
        onChangeText={setText}
        onBlur={() => onSearch?.(text)}
        placeholder={placeholder}
        placeholderTextColor={PLACEHOLDER_COLOR}
        aria-label={placeholder}
        autoCorrect={false}
        returnKeyType="search"
        style={[FIELD_STYLE.singleLine, styles.text, { fontSize: FONT_SIZE[size] }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: WP3,
    minHeight: 44,
    borderRadius: 6,
    backgroundColor: 'rgba(145, 158, 171, 0.1)',
  },
  text: { marginLeft: WP2, color: SHIP_GREY, fontFamily: fontOf('Circular', 300) },
});
