import { StyleSheet, View } from 'react-native';

import { WARM_PURPLE } from '@/core/util/colors';
import { WP4 } from '@/core/util/sizes';
import { InputModal } from '@/ui/widgets/pickers/InputModal';
import { GENRE_SOURCE } from '@/ui/widgets/pickers/pickSources';

import { AddChip } from './AddChip';
import { FieldLabel } from './FieldLabel';
import { PickedList } from './PickedList';

interface Props {
  genre?: readonly string[];
  onChange: (genre: readonly string[]) => void;
}

export const ArtistGenreInput = ({ genre = [], onChange }: Props) => (
  <View style={styles.field}>
    <FieldLabel text="Genre" />
    <PickedList items={genre} nameOf={String} color={WARM_PURPLE} onChange={onChange}>
      <InputModal
        triggerComponent={<AddChip text="ADD GENRE" />}
        header="Select Interest"
        placeholder="Search interest here..."
        {...GENRE_SOURCE}
        refreshOnSelect
        onChange={(name) => name && onChange([...genre, name])}
      />
    </PickedList>
  </View>
);

const styles = StyleSheet.create({ field: { marginBottom: WP4 } });
