import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import type { MentionSuggestion } from '@/core/api/records/mentionSuggestion';
import { GUN_METAL, PALE_BLUE, WHITE } from '@/core/util/colors';
import { WP3, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  suggestions: readonly MentionSuggestion[];
  onSelect: (suggestion: MentionSuggestion) => void;
  style?: StyleProp<ViewStyle>;
}

export const MAX_SUGGESTIONS = 5;
const ROW_HEIGHT = 45;
export const MAX_SUGGESTIONS_HEIGHT = MAX_SUGGESTIONS * ROW_HEIGHT;

/** The members whose names contain the text typed after "@". */
export const MentionSuggestions = ({ suggestions, onSelect, style }: Props) => (
  <View style={[styles.list, style]} role="list" aria-label="Saran">
    {suggestions.map((suggestion, index) => (
      <Touchable
        key={suggestion.id}
        opacity={0.6}
        accessibilityLabel={suggestion.name}
        onPress={() => onSelect(suggestion)}
        style={[styles.row, index > 0 && styles.line]}
      >
        <Avatar image={suggestion.avatar} size="mini" />
        <Text numberOfLines={1} size="xmini" color={GUN_METAL} style={styles.name}>
          {suggestion.name}
        </Text>
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { backgroundColor: WHITE },
  row: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: WP3, paddingHorizontal: WP4 },
  line: { borderTopWidth: 1, borderTopColor: PALE_BLUE },
  name: { flex: 1 },
});
