import { StyleSheet, View } from 'react-native';

import { ORANGE_BRIGHT, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP100, WP2, WP3, WP4 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { Icon } from '@/ui/kit/pictures/Icon';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Text } from '@/ui/kit/texts/Text';
import { InputModal } from '@/ui/widgets/pickers/InputModal';
import { JOB_SOURCE } from '@/ui/widgets/pickers/pickSources';

interface Props {
  /** The chosen job titles. */
  profesion: readonly string[];
  /** Called with the complete new list. */
  onChange: (professions: string[]) => void;
}

/** The list of wanted professions in the older form for a project. */
export const ProfessionChipsInput = ({ profesion, onChange }: Props) => {
  const _onAdd = (name: string) => {
    if (name) onChange([...profesion, name]);
  };
  const _onDelete = (index: number) => onChange(profesion.filter((_, other) => other !== index));
  const _profesionItem = (name: string, index: number) => (
    <LinearGradient key={`${name}-${index}`} rounded style={styles.pill}>
      <Text size="xmini" weight={400} color={WHITE} style={styles.name}>
        {name}
      </Text>
      <Icon
        centered
        name="close"
        size="small"
        color={WHITE}
        accessibilityLabel={`Hapus ${name}`}
        onPress={() => _onDelete(index)}
      />
    </LinearGradient>
  );
  return (
    <View style={styles.field}>
      <Text size="mini" weight={400} color={SHIP_GREY}>
        What are you looking for?
      </Text>
      {profesion.length > 0 && <View style={styles.pills}>{profesion.map(_profesionItem)}</View>}
      <InputModal
        triggerComponent={<IconTextLink text="ADD PROFESSION" icon="plus" color={ORANGE_BRIGHT} style={styles.add} />}
        header="Select Profession"
        placeholder="Search profession here..."
        {...JOB_SOURCE}
        createNew={false}
        onChange={_onAdd}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  field: { gap: WP2, marginBottom: WP4 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: WP2 },
  pill: { flexDirection: 'row', alignItems: 'center', gap: WP2, maxWidth: '100%', paddingHorizontal: WP3, paddingVertical: WP1 },
  name: { flexShrink: 1 },
  add: { minHeight: 44, paddingHorizontal: WP3, borderWidth: 1, borderColor: ORANGE_BRIGHT, borderRadius: WP100 },
});
