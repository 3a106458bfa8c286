import { ScrollView, StyleSheet, View } from 'react-native';

import { SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2, WP4 } from '@/core/util/sizes';
import { titleCase } from '@/core/util/titleCase';
import { Text } from '@/ui/kit/texts/Text';
import { FilterChip } from '@/ui/widgets/FilterChip';
import { InputModal } from '@/ui/widgets/pickers/InputModal';
import { CITY_SOURCE, JOB_SOURCE } from '@/ui/widgets/pickers/pickSources';

/** The selected profession and city. An empty string means no selection. The field names are those of the web API. */
export interface ProjectFilters {
  profession_name: string;
  location_name: string;
}

const PICKERS = [
  {
    key: 'location_name',
    label: 'City',
    header: 'Select City',
    placeholder: 'Search city here...',
    ...CITY_SOURCE,
    reformatFromApi: titleCase,
  },
  {
    key: 'profession_name',
    label: 'Profession',
    header: 'Select Profession',
    placeholder: 'Search profession here...',
    ...JOB_SOURCE,
    reformatFromApi: undefined,
  },
] as const;

interface Props {
  filters: ProjectFilters;
  onChange: (filters: ProjectFilters) => void;
}

const Word = ({ children }: { children: string }) => (
  <Text size="xmini" color={SHIP_GREY}>
    {children}
  </Text>
);

/** Filters the collaborations by city and profession. */
export function CollaborationFilter({ filters, onChange }: Props) {
  const chosen = PICKERS.filter(({ key }) => filters[key]);
  const choose = (key: keyof ProjectFilters, value: string) =>
    onChange({ ...filters, [key]: value === filters[key] ? '' : value });
  return (
    <View style={styles.filters}>
      <View style={styles.row}>
        <Word>{chosen.length ? 'Search in' : 'Filter by'}</Word>
        {PICKERS.map(({ key, label, ...picker }) => (
          <View key={key}>
            <InputModal
              {...picker}
              extraResult
              refreshOnSelect
              createNew={false}
              triggerComponent={<FilterChip text={label} active={!!filters[key]} icon={filters[key] ? 'check' : undefined} />}
              onChange={(value) => choose(key, value)}
            />
          </View>
        ))}
      </View>
      {chosen.length > 0 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          <Word>Search in</Word>
          {chosen.map(({ key }) => (
            <FilterChip key={key} text={filters[key]} active={false} icon="cross" onPress={() => choose(key, '')} />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  filters: { gap: WP2, paddingVertical: WP4, backgroundColor: WHITE },
  row: { flexDirection: 'row', alignItems: 'center', gap: WP2, paddingHorizontal: WP4 },
});
