import { StyleSheet, View } from 'react-native';

import { GUN_METAL, RED_GOOGLE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP3, WP4 } from '@/core/util/sizes';
import { titleCase } from '@/core/util/titleCase';
import { Text } from '@/ui/kit/texts/Text';
import { CITY_SOURCE } from '@/ui/widgets/pickers/pickSources';
import { SelectModalV2 } from '@/ui/widgets/pickers/SelectModalV2';

interface Props {
  /** An empty string means all cities. */
  city: string;
  /** Called with an empty string if the member chooses the selected city again. */
  onChange: (city: string) => void;
}

/** Shows the city in which projects are searched. A tap opens a list of cities. */
export const CityRow = ({ city, onChange }: Props) => (
  <SelectModalV2
    triggerComponent={
      <View style={styles.row}>
        <Text numberOfLines={1} size="mini" color={SHIP_GREY} style={styles.text}>
          Kolaborasi di:{' '}
          <Text size="mini" weight={500} color={GUN_METAL}>
            {city || 'Semua Kota'}
          </Text>
        </Text>
        <Text size="mini" weight={400} color={RED_GOOGLE}>
          Edit
        </Text>
      </View>
    }
    header="Select City"
    placeholder="Search city here..."
    {...CITY_SOURCE}
    reformatFromApi={titleCase}
    extraResult
    refreshOnSelect
    createNew={false}
    selected={city}
    onChange={onChange}
  />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, padding: WP4, backgroundColor: WHITE },
  text: { flex: 1 },
});
