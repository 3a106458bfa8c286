import { StyleSheet, View } from 'react-native';

import { GREY, SHIP_GREY } from '@/core/util/colors';
import { WP2, WP3, WP4 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { Text } from '@/ui/kit/texts/Text';

import type { PickerSheet } from './SuggestionPicker';

interface Props {
  sheet: PickerSheet;
  color: string;
  label?: string;
  rounded?: boolean;
}

/** Shows the typed text, and a button that selects this text as a new value. */
export const CreateNew = ({ sheet, color, label = 'Create New', rounded = false }: Props) => (
  <View style={styles.block}>
    <Text size="mini" color={GREY}>
      {sheet.keyword}
    </Text>
    <ButtonV2
      text={label}
      textColor="white"
      color={color}
      style={[styles.button, rounded && styles.rounded]}
      onPress={sheet.create}
    />
  </View>
);

/**
 * The message that a search has no results. It's hidden while the request is running and after it has failed, because there
 * may still be results.
 */
export const NothingFound = ({ sheet, text }: { sheet: PickerSheet; text?: string }) =>
  sheet.isFetching || sheet.hasFailed ? null : (
    <Text centered size="mini" color={SHIP_GREY} style={styles.nothing}>
      {text ?? `Sorry, no results found for “${sheet.keyword}”`}
    </Text>
  );

const styles = StyleSheet.create({
  block: { padding: WP4 },
  button: { alignSelf: 'flex-end', marginTop: WP2 },
  rounded: { borderRadius: 100, paddingHorizontal: WP4 },
  nothing: { padding: WP4, paddingTop: WP3 + WP4 },
});
