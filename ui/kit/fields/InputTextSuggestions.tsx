import { StyleSheet, View } from 'react-native';

import { GREY_DISABLE } from '@/core/util/colors';
import { readText } from '@/core/util/read';
import { WP2, WP3 } from '@/core/util/sizes';

import { Button } from '../buttons/Button';
import { ListItem } from '../lists/ListItem';
import { Icon } from '../pictures/Icon';
import { italic } from '../texts/fonts';
import { Text } from '../texts/Text';

import { Dropdown } from './Dropdown';
import type { SuggestionItem } from './suggestionQuery';

export interface SuggestionChoice {
  text: string;
  /** Null if the member has deselected a suggestion. */
  value: string | null;
}

interface Props {
  suggestions: readonly SuggestionItem[];
  typed: string;
  width: number | undefined;
  /**
   * `pathResult` is the name of the field that contains the text of a suggestion. `pathValue` is the name of the field that
   * contains its value. By default, the text is also the value.
   */
  pathResult: string;
  pathValue?: string;
  /** If true and there are no suggestions, the member can add the typed text as a new entry. */
  canCreate?: boolean;
  isSelected: (value: string) => boolean;
  /** If true, a tap on the chosen suggestion deselects it. */
  canUndo: boolean;
  onSelect: (choice: SuggestionChoice) => void;
}

/** The list of suggestions under an `InputText`. */
export function InputTextSuggestions({
  suggestions,
  typed,
  width,
  pathResult,
  pathValue = pathResult,
  canCreate = true,
  isSelected,
  canUndo,
  onSelect,
}: Props) {
  if (!suggestions.length && !typed) return null;

  const renderRow = (item: SuggestionItem, index: number) => {
    const text = readText(item[pathResult]);
    const value = readText(item[pathValue]) || text;
    const isCurrent = isSelected(value);
    const _press = () => {
      if (!isCurrent) onSelect({ text, value });
      else if (canUndo) onSelect({ text: '', value: null });
    };
    return (
      <ListItem key={`${value}-${index}`} inline style={styles.row} onPress={_press}>
        <Text size="mini" style={styles.text} searchWords={typed ? [typed] : undefined}>
          {text}
        </Text>
        {isCurrent ? <Icon centered name="check" size="mini" /> : null}
      </ListItem>
    );
  };

  const nothing = canCreate ? (
    <View style={[styles.row, styles.create]}>
      <Text size="mini" numberOfLines={1} style={styles.text}>
        {typed}
      </Text>
      <Button
        velumo
        marginless
        rounded
        compact="center"
        textSize="tiny"
        shadow="none"
        text="Create New"
        onPress={() => onSelect({ text: typed.trim(), value: typed.trim() })}
      />
    </View>
  ) : (
    <Text size="mini" color={GREY_DISABLE} style={styles.nothing}>
      {`There is no suggestion for "${typed}"`}
    </Text>
  );

  return (
    <Dropdown width={width} style={styles.list}>
      {suggestions.length ? suggestions.map(renderRow) : nothing}
    </Dropdown>
  );
}

const styles = StyleSheet.create({
  list: { marginBottom: WP2 },
  row: { width: '100%', justifyContent: 'space-between' },
  text: { flex: 1 },
  nothing: { padding: WP3, ...italic() },
  create: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: WP3, paddingVertical: WP2 },
});
