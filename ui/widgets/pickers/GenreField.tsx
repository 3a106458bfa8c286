import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { getGenreSuggestion } from '@/core/api/endpoints/pickLists';
import { SHIP_GREY } from '@/core/util/colors';
import { WP2 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { Text } from '@/ui/kit/texts/Text';

import { PickerChip } from './PickerChip';
import { GENRE_SOURCE } from './pickSources';
import { SelectModalV3 } from './SelectModalV3';

interface Props extends Pick<ComponentProps<typeof SelectModalV3>, 'header' | 'placeholder' | 'createNew' | 'quickSearch'> {
  genres: readonly string[];
  onChange: (genres: readonly string[]) => void;
  /** The heading. The default is "Genre:". */
  label?: ReactNode;
  /** The element that opens the picker. The default is a link with the text "Tambahkan Genre" (add a genre). */
  link?: ReactNode;
  /** If true, choosing a selected genre again removes it. */
  isToggled?: boolean;
}

/** A field for choosing several music genres. */
export const GenreField = ({
  genres,
  onChange,
  label = 'Genre:',
  link = <IconTextLink text="Tambahkan Genre" icon="plus" />,
  isToggled,
  ...picker
}: Props) => {
  const _remove = (index: number) => onChange(genres.filter((_, other) => other !== index));
  const _pick = (genre: string) => {
    if (!genre) return;
    if (!genres.includes(genre)) onChange([...genres, genre]);
    else if (isToggled) _remove(genres.indexOf(genre));
  };
  return (
    <View>
      <Text size="mini" weight={400} color={SHIP_GREY}>
        {label}
      </Text>
      {genres.length > 0 && (
        <View style={styles.chips}>
          {genres.map((genre, index) => (
            <PickerChip key={genre} isRemovable title={genre} onPress={() => _remove(index)} />
          ))}
        </View>
      )}
      <SelectModalV3
        triggerComponent={link}
        header="Genre"
        placeholder="Cari Genre"
        {...GENRE_SOURCE}
        refreshOnSelect
        showSelection
        selection={genres}
        selectionWording="Genre Terpilih"
        onRemoveSelection={(index = 0) => _remove(index)}
        onChange={_pick}
        quickSearchTitle="Saran Pencarian Genre"
        quickSearch={getGenreSuggestion}
        {...picker}
      />
    </View>
  );
};

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', marginTop: WP2 } });
