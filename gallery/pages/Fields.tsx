import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { array, object, string } from 'yup';

import { toast } from '@/core/platform/toast';
import { PURPLE_DARKER, REDDISH, WHITE } from '@/core/util/colors';
import { WP10, WP4, WP5 } from '@/core/util/sizes';
import { Button, CodeConfirmationInput, Form, InputDate, InputSearch, InputText, InputTextLight, Text } from '@/ui';
import { AutoGrowTextInput } from '@/ui/kit/fields/AutoGrowTextInput';
import { ValidatedField } from '@/ui/kit/fields/ValidatedField';
import { BORDER_STYLE } from '@/ui/kit/layout/sharedStyles';
import { TEXT_INPUT_STYLE } from '@/ui/unused/textInputStyle';
import { CITY_SOURCE, GENRE_SOURCE } from '@/ui/widgets/pickers/pickSources';

import type { KitPage } from '../kitPage';

/** Holds the text of one field, as a form would do in the app. */
function WithText({
  start = '',
  children,
}: {
  start?: string;
  children: (value: string, setValue: (value: string) => void) => ReactNode;
}) {
  const [value, setValue] = useState(start);
  return children(value, setValue);
}

const ValidatedFields = () => (
  <>
    <WithText start="0812 345">
      {(value, setValue) => (
        <ValidatedField
          bordered
          check="whatsapp"
          label="Nomor Whatsapp"
          placeholder="Tulis nomor Whatsapp"
          value={value}
          onChangeText={setValue}
        />
      )}
    </WithText>
    <WithText>
      {(value, setValue) => (
        <ValidatedField bordered check="email" label="Email" placeholder="Tulis emailmu" value={value} onChangeText={setValue} />
      )}
    </WithText>
    <WithText start="raka@velumo">
      {(value, setValue) => (
        <ValidatedField
          hideError
          bordered
          check="email"
          label="Email pengiriman"
          placeholder="Masukan email aktifmu"
          value={value}
          onChangeText={setValue}
        />
      )}
    </WithText>
  </>
);

const TextFields = () => (
  <>
    <WithText>
      {(value, setValue) => (
        <InputTextLight label="Nama band" required placeholder="Tuliskan nama band" value={value} onChangeText={setValue} />
      )}
    </WithText>
    <WithText start="The Velumo Quartet and the very long name that their manager thought of">
      {(value, setValue) => (
        <InputTextLight
          bordered
          label="Judul"
          maxLength={160}
          value={value}
          onChangeText={setValue}
          wording="Paling banyak 160 huruf"
        />
      )}
    </WithText>
    <WithText start="velumo.test/lagu">
      {(value, setValue) => (
        <InputTextLight
          bordered
          label="Link video"
          error="Alamat ini tidak bisa dibuka"
          value={value}
          onChangeText={setValue}
          onRemoveAble={() => setValue('')}
        />
      )}
    </WithText>
    <WithText start="08123456789">
      {(value, setValue) => (
        <InputTextLight
          labelv2="Nomor telepon"
          subLabel="(Whatsapp)"
          textInputStyle={TEXT_INPUT_STYLE.inputV2}
          keyboardType="phone-pad"
          maxLength={14}
          maxLengthFocus
          value={value}
          onChangeText={setValue}
        />
      )}
    </WithText>
    <WithText start="rahasia-sekali">
      {(value, setValue) => (
        <InputTextLight
          label="Kata sandi"
          textInputStyle={TEXT_INPUT_STYLE.inputV2}
          secureTextEntry
          toggleSecureTextEntry
          value={value}
          onChangeText={setValue}
        />
      )}
    </WithText>
    <WithText>
      {(value, setValue) => (
        <InputTextLight
          bordered
          multiline
          lineHeight={4}
          maxLine={7}
          label="Deskripsi"
          placeholder="Ceritakan tentang kamu"
          value={value}
          onChangeText={setValue}
        />
      )}
    </WithText>
    <InputTextLight label="Tidak bisa diubah" disabled editable={false} value="Jakarta Selatan" onChangeText={() => undefined} />
    <Text size="mini" weight={500} style={styles.label}>
      Cari
    </Text>
    <InputSearch placeholder="Cari lagu" onSearch={(text) => toast(`Cari: ${text}`)} />
    <Text size="mini" weight={500} style={styles.label}>
      Tumbuh bersama isinya
    </Text>
    <AutoGrowTextInput defaultHeight={60} placeholder="Apa yang baru?" style={[BORDER_STYLE.rounded, styles.grow]} />
  </>
);

const DateFields = () => (
  <>
    <WithText>
      {(value, setValue) => <InputDate label="Tanggal lahir" placeholder="Pilih tanggal" value={value} onChangeText={setValue} />}
    </WithText>
    <WithText start="03/2021">
      {(value, setValue) => (
        <InputDate bordered label="Mulai" dateFormat="MM/YYYY" minimumDate="01/2021" value={value} onChangeText={setValue} />
      )}
    </WithText>
    <InputDate label="Terkunci" editable={false} disabled value="17 Agustus 2026" onChangeText={() => undefined} />
    <Text size="mini" weight={500} style={styles.label}>
      Kode pemulihan
    </Text>
    <CodeConfirmationInput size={WP10} inputPosition="center" className="border-b" onFulfill={(code) => toast(`Kode ${code}`)} />
    <CodeConfirmationInput style={styles.label} />
  </>
);

const DarkFields = () => {
  const [genres, setGenres] = useState<readonly string[]>(['Jazz', 'Keroncong']);
  return (
    <View style={styles.dark}>
      <WithText>
        {(value, setValue) => <InputText label="Email" placeholder="nama@velumo.test" value={value} onChangeText={setValue} />}
      </WithText>
      <WithText>
        {(value, setValue) => (
          <InputText label="Password" rounded secureTextEntry toggleSecureTextEntry value={value} onChangeText={setValue} />
        )}
      </WithText>
      <WithText>
        {(value, setValue) => (
          <InputText
            label="Kota"
            placeholder="Cari kota"
            {...CITY_SOURCE}
            suggestionPathValue={undefined}
            suggestionCreateNewOnEmpty={false}
            value={value}
            onChangeText={(city: string | null) => setValue(city ?? '')}
          />
        )}
      </WithText>
      <InputText
        selection
        label="Genre"
        placeholder="Cari genre"
        {...GENRE_SOURCE}
        selectionData={genres}
        onChangeText={(value, isWholeList?) => setGenres(isWholeList ? value : [...genres, value])}
      />
    </View>
  );
};

const rules = object({
  title: string().required('Judul wajib diisi').max(40, 'Paling banyak 40 huruf'),
  genres: array().min(1, 'Minimal 1 value'),
});

interface Song {
  title?: string;
  genres: readonly string[];
}

const Validated = () => (
  <Form<Song> initialValue={{ genres: [] }} validation={rules} onSubmit={({ formData }) => toast(JSON.stringify(formData))}>
    {({ formData, onChange, onSubmit, isValid }) => (
      <>
        <InputTextLight required label="Judul lagu" value={formData.title} onChangeText={onChange('title')} maxLength={40} />
        <InputText
          isLight
          selection
          label="Genre"
          placeholder="Cari genre"
          {...GENRE_SOURCE}
          selectionData={formData.genres}
          selectionDataBackground="rgb(233, 236, 236)"
          onChangeText={onChange('genres', true)}
        />
        <Button centered text="Simpan" textColor={WHITE} backgroundColor={REDDISH} disable={!isValid} onPress={onSubmit} />
      </>
    )}
  </Form>
);

export const fieldPages: readonly KitPage[] = [
  { title: 'Text fields', render: () => <TextFields /> },
  { title: 'Validated fields', render: () => <ValidatedFields /> },
  { title: 'Dates and codes', render: () => <DateFields /> },
  { title: 'Dark fields', render: () => <DarkFields /> },
  { title: 'Validated form', render: () => <Validated /> },
];

const styles = StyleSheet.create({
  label: { marginTop: WP4, marginBottom: WP4 },
  grow: { padding: WP4, borderRadius: 6 },
  dark: { flex: 1, margin: -WP5, padding: WP5, backgroundColor: PURPLE_DARKER },
});
