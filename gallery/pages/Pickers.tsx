import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { getGenreSuggestion } from '@/core/api/endpoints/pickLists';
import { toast } from '@/core/platform/toast';
import { readText } from '@/core/util/read';
import { WP4 } from '@/core/util/sizes';
import { titleCase } from '@/core/util/titleCase';
import { InputModal, InputTextLight, SelectDate, SelectionBar, SelectModal, SelectModalV2, SelectModalV3, Text } from '@/ui';
import { CITY_SOURCE, COMPANY_SOURCE, GENRE_SOURCE, JOB_SOURCE } from '@/ui/widgets/pickers/pickSources';

import type { KitPage } from '../kitPage';
import { WithState } from '../WithState';

const city = {
  ...CITY_SOURCE,
  reformatFromApi: titleCase,
  createNew: false,
  placeholder: 'Search city here...',
};

const field = (label: string, value: string): ReactNode => (
  <InputTextLight bordered editable={false} label={label} placeholder="Pilih" value={value} onChangeText={() => undefined} />
);

const Pickers = () => (
  <>
    <WithState first="">
      {(value, setValue) => (
        <SelectModalV3
          {...city}
          header="Kota"
          selected={value}
          quickSearchTitle="Saran Pencarian Kota"
          quickSearchList={['Jakarta Selatan', 'Bandung', 'Yogyakarta', 'Surabaya']}
          triggerComponent={field('Kota', value)}
          onChange={setValue}
          actionNext={() => toast('Berikutnya')}
        />
      )}
    </WithState>
    <WithState<readonly string[]> first={[]}>
      {(genres, setGenres) => (
        <SelectModalV3
          refreshOnSelect
          showSelection
          header="Genre"
          placeholder="Cari genre"
          {...GENRE_SOURCE}
          quickSearch={getGenreSuggestion}
          quickSearchTitle="Saran Pencarian Genre"
          selected={genres}
          selection={genres}
          selectionWording="Genre Terpilih"
          triggerComponent={field('Genre', genres.join(', '))}
          onChange={(genre) => setGenres([...genres.filter((other) => other !== genre), genre])}
          onRemoveSelection={(removed) => setGenres(genres.filter((_genre, index) => index !== removed))}
        />
      )}
    </WithState>
    <WithState first="">
      {(value, setValue) => (
        <SelectModalV2
          {...city}
          extraResult
          refreshOnSelect
          selected={value}
          triggerComponent={field('Kolaborasi di', value)}
          onChange={setValue}
        />
      )}
    </WithState>
    <WithState first={{ name: '', id: '' }}>
      {(value, setValue) => (
        <InputModal
          {...city}
          asObject
          header="Select City"
          suggestionPathValue="id_city"
          selected={value.name}
          triggerComponent={field('Domisili', value.id && `${value.name} (${value.id})`)}
          onChange={(pick) => {
            if (typeof pick === 'object') setValue({ name: readText(pick.city_name), id: readText(pick.id_city) });
          }}
        />
      )}
    </WithState>
    <WithState first="">
      {(value, setValue) => (
        <InputModal
          extraResult
          header="Select Profession"
          placeholder="Search profession here..."
          {...JOB_SOURCE}
          selected={value}
          triggerComponent={field('Profesi', value)}
          onChange={setValue}
        />
      )}
    </WithState>
    <WithState first="">
      {(value, setValue) => (
        <SelectModal
          header="Band"
          placeholder="Cari band"
          {...COMPANY_SOURCE}
          recentSearch={[{ company_name: 'Senja Berisik' }, { company_name: 'Kopi Hitam' }]}
          selected={value}
          triggerComponent={field('Band', value)}
          onChange={setValue}
        />
      )}
    </WithState>
  </>
);

const Choices = () => (
  <>
    <WithState first="Male">
      {(value, setValue) => (
        <SelectionBar
          style={styles.gap}
          options={[
            { key: 'male', text: 'Male' },
            { key: 'female', text: 'Female' },
          ]}
          selectedValue={value}
          onPress={setValue}
        />
      )}
    </WithState>
    <WithState first="">
      {(value, setValue) => (
        <>
          <SelectDate required label="Tanggal lahir" maximumDate={new Date()} value="" onChangeDate={setValue} />
          <Text size="mini" style={styles.gap}>{`Nilai: ${value || 'kosong'}`}</Text>
        </>
      )}
    </WithState>
    <SelectDate bold withDate={false} dateFormat="MM/YYYY" label="Mulai tampil" value="05/2021" wording="Bulan dan tahun saja" />
    <SelectDate disabled label="Terkunci" value="2026-12-25" />
    <WithState first="">
      {(value, setValue) => (
        <SelectDate dateFormat="DD/MM/YYYY" onChangeDate={setValue}>
          <Text>{value || 'Pilih tanggal audisi'}</Text>
        </SelectDate>
      )}
    </WithState>
  </>
);

export const pickerPages: readonly KitPage[] = [
  { title: 'Pickers', render: () => <Pickers /> },
  { title: 'Choices', render: () => <Choices /> },
];

const styles = StyleSheet.create({ gap: { marginBottom: WP4 } });
