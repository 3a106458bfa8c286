import { StyleSheet, View } from 'react-native';

import { AZUL, GREY, GREY_BORDER, GUN_METAL, PALE_BLUE, SHIP_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { HP5, WP2, WP4, WP5, WP90 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Divider } from '@/ui/kit/layout/Divider';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

/** The service expects exactly these values. */
export interface SortAndFilter {
  sort: 'new' | 'popular';
  filter: 'all' | 'location' | 'profession';
}

export const NEWEST: SortAndFilter = { sort: 'new', filter: 'all' };

const SORTS = [
  { value: 'new', text: 'Terbaru' },
  { value: 'popular', text: 'Terpopular' },
] as const;

const FILTERS = [
  { value: 'all', text: 'Semua' },
  { value: 'location', text: 'Kota' },
  { value: 'profession', text: 'Profesi' },
] as const;

interface ChoiceProps<V> {
  question: string;
  options: readonly { value: V; text: string }[];
  selected: V;
  onSelect: (value: V) => void;
}

const Choice = <V extends string>({ question, options, selected, onSelect }: ChoiceProps<V>) => (
  <View style={styles.choice}>
    <Text size="mini" weight={400} color={SHIP_GREY}>
      {question}
    </Text>
    <View style={styles.options}>
      {options.map(({ value, text }) => (
        <ButtonV2
          key={value}
          text={text}
          textColor={value === selected ? WHITE : GREY}
          color={value === selected ? AZUL : GREY_BORDER}
          selected={value === selected}
          onPress={() => onSelect(value)}
        />
      ))}
    </View>
  </View>
);

interface Props extends SortAndFilter {
  onChange: (change: Partial<SortAndFilter>) => void;
  onApply: () => void;
  onClose: () => void;
}

/**
 * The sheet for sorting and filtering the list of projects. The choice is only applied after a tap on "Lihat Kolaborasi"
 * (show collaborations).
 */
export const SortFilter = ({ sort, filter, onChange, onApply, onClose }: Props) => (
  <View style={styles.sheet}>
    <View style={styles.top}>
      <Text role="heading" weight={500} color={GUN_METAL} style={styles.title}>
        Sort & Filter
      </Text>
      <Icon centered name="close" size="large" color={SHIP_GREY_CALM} onPress={onClose} />
    </View>
    <Divider color={PALE_BLUE} />
    <Choice
      question="Urutkan Kolaborasi berdasarkan"
      options={SORTS}
      selected={sort}
      onSelect={(value) => onChange({ sort: value })}
    />
    <Divider color={PALE_BLUE} />
    <Choice
      question="Filter Kolaborasi berdasarkan "
      options={FILTERS}
      selected={filter}
      onSelect={(value) => onChange({ filter: value })}
    />
    <MainButton text="Lihat Kolaborasi" onPress={onApply} style={styles.show} />
  </View>
);

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  top: { flexDirection: 'row', alignItems: 'center', padding: WP4 },
  title: { flex: 1 },
  choice: { gap: WP4, paddingHorizontal: WP4, paddingVertical: WP5 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: WP2 },
  show: { position: 'absolute', bottom: HP5, alignSelf: 'center', width: WP90 },
});
