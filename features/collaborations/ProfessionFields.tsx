import { PureComponent, createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextInput } from 'react-native';

import { getSearchSuggestion } from '@/core/api/endpoints/settings';
import { GREY_DISABLE, PALE_BLUE, SHIP_GREY } from '@/core/util/colors';
import { readTexts } from '@/core/util/read';
import { WP2, WP4 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { Divider } from '@/ui/kit/layout/Divider';
import { Text } from '@/ui/kit/texts/Text';
import { PickerChip } from '@/ui/widgets/pickers/PickerChip';
import { JOB_SOURCE } from '@/ui/widgets/pickers/pickSources';
import { SelectModalV3 } from '@/ui/widgets/pickers/SelectModalV3';

import type { CollaborationFormData } from './collaborationMappers';

interface Props extends Pick<FormRenderProps<CollaborationFormData>, 'formData' | 'onChange'> {
  isEdit: boolean;
}

const MAX_NOTES_LENGTH = 100;

/**
 * Loads the suggested professions. The response contains them as the value of a setting, but `SelectModalV3` needs the list
 * itself as `result`.
 */
const getQuickPicks = async () => {
  const response = await getSearchSuggestion({ setting_name: 'collaboration', key_name: 'search_suggestion' });
  return { ...response, data: { ...response.data, result: readTexts(response.data.result.value) } };
};

/** The fields for the professions that a project is looking for, with additional notes. */
export class ProfessionFields extends PureComponent<Props> {
  _notes = createRef<TextInput>();

  _add = (name: string) => {
    const { formData, onChange } = this.props;
    if (name) onChange('professions')([...formData.professions, { name }]);
  };

  _remove = (index: number) => {
    const { formData, onChange } = this.props;
    onChange('professions')(formData.professions.filter((_, other) => other !== index));
  };

  _writeNotes = () => this._notes.current?.focus();

  render() {
    const { formData, onChange, isEdit } = this.props;
    const { professions, specification } = formData;
    return (
      <View style={styles.fields}>
        <Text size="mini" weight={400} color={SHIP_GREY}>
          Cari Profesi:{' '}
          <Text size="mini" color={GREY_DISABLE}>
            (contoh: gitaris)
          </Text>
        </Text>
        {professions.length > 0 && (
          <View style={styles.chips}>
            {professions.map(({ name }, index) => (
              <PickerChip key={`${name}-${index}`} isRemovable title={name} onPress={() => this._remove(index)} />
            ))}
          </View>
        )}
        <SelectModalV3
          triggerComponent={
            isEdit ? <IconTextLink text="Ubah Profesi" icon="pencil" /> : <IconTextLink text="Tambahkan Profesi" icon="plus" />
          }
          header="Cari Profesi"
          placeholder="Coba cari Profesi"
          {...JOB_SOURCE}
          createNew={false}
          refreshOnSelect
          showSelection
          selection={professions}
          selectionKey="name"
          selectionWording="Posisi Terpilih"
          onRemoveSelection={(index = 0) => this._remove(index)}
          onChange={this._add}
          actionNext={this._writeNotes}
          quickSearchTitle="Saran Pencarian Profesi"
          quickSearch={getQuickPicks}
        />
        <Divider color={PALE_BLUE} />
        <InputTextLight
          bordered
          multiline
          lineHeight={2}
          size="mini"
          innerRef={this._notes}
          labelv2="Catatan"
          autoCapitalize="sentences"
          placeholder="Contoh: Vocalist Wanita & Varirav Wanita"
          maxLength={MAX_NOTES_LENGTH}
          value={specification}
          onChangeText={onChange('specification')}
          style={styles.notes}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  fields: { marginBottom: WP4 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginTop: WP2 },
  notes: { marginTop: WP4, marginBottom: 0 },
});
