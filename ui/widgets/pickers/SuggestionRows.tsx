import { isValidElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { GREY, GREY_CALM_SEMI, GUN_METAL, PALE_BLUE_TWO, PALE_GREY, REDDISH } from '@/core/util/colors';
import { WP2, WP4 } from '@/core/util/sizes';
import type { IconSize } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import type { SuggestionItem } from '@/ui/kit/fields/suggestionQuery';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { IconType } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

import { isSelected, textOf } from './picks';
import type { PickerSheet } from './SuggestionPicker';

/** The icon before each suggestion. */
export interface RowIcon {
  iconName?: string;
  iconType?: IconType;
  iconSize?: IconSize;
}

const VARIANTS = {
  accent: { isLined: true, isChecked: false, colors: [GUN_METAL, REDDISH], iconColors: [GUN_METAL, PALE_GREY] },
  ticked: { isLined: true, isChecked: true, colors: [GREY, GREY], iconColors: [GREY, GREY] },
  plain: { isLined: false, isChecked: true, colors: [GREY, GREY], iconColors: [GREY_CALM_SEMI, GREY] },
} as const;

interface Props extends RowIcon {
  sheet: PickerSheet;
  items: readonly SuggestionItem[];
  variant: keyof typeof VARIANTS;
}

export const SuggestionRows = ({ sheet, items, variant, iconName, iconType, iconSize = 'small' }: Props) => {
  const { options, pick } = sheet;
  const { isLined, isChecked, colors, iconColors } = VARIANTS[variant];
  return items.map((item, index) => {
    const text = textOf(item, options);
    if (!text) return null;
    const isCurrent = isSelected(text, options);
    const content = options.renderItem ? options.renderItem(text) : text;
    return (
      <Touchable
        key={`${text}-${index}`}
        selected={isCurrent}
        style={[styles.row, isLined && styles.lined]}
        onPress={() => pick(item)}
      >
        {iconName ? (
          <Icon
            centered
            name={iconName}
            type={iconType}
            size={iconSize}
            color={iconColors[isCurrent ? 1 : 0]}
            style={styles.icon}
          />
        ) : null}
        <View style={styles.text}>
          {isValidElement(content) ? (
            content
          ) : (
            <Text size="mini" weight={isCurrent ? 400 : 300} color={colors[isCurrent ? 1 : 0]}>
              {content}
            </Text>
          )}
        </View>
        {isChecked && isCurrent ? <Icon centered name="check" size="small" color={GREY} /> : null}
      </Touchable>
    );
  });
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingVertical: WP2, paddingHorizontal: WP4 },
  lined: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE_TWO },
  icon: { marginRight: WP4 },
  text: { flex: 1 },
});
