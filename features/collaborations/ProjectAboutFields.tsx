import { StyleSheet, View } from 'react-native';

import { isValidUrl } from '@/core/util/validators';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { PasteLink } from '@/ui/kit/fields/PasteLink';
import type { FormRenderProps } from '@/ui/kit/forms/Form';

import type { CollaborationFormData } from './collaborationMappers';

const MAX_DESCRIPTION_LENGTH = 250;

/** The fields for the description of a project, and for a link to an example. */
export function ProjectAboutFields({ formData, onChange }: FormRenderProps<CollaborationFormData>) {
  const { description, collaborationReference: reference } = formData;
  return (
    <View>
      <InputTextLight
        bordered
        multiline
        size="mini"
        labelv2="Tentang Kolaborasi"
        autoCapitalize="sentences"
        placeholder="Tuliskan deskripsi tentang kolaborasimu"
        maxLength={MAX_DESCRIPTION_LENGTH}
        value={description}
        onChangeText={onChange('description')}
      />
      <InputTextLight
        bordered
        size="mini"
        keyboardType="url"
        labelv2="Referensi kolaborasi"
        subLabel="(opsional)"
        placeholder="Masukkan link/url referensi kolaborasimu"
        value={reference}
        error={reference && !isValidUrl(reference) ? 'URL Tidak Valid' : undefined}
        onChangeText={onChange('collaborationReference')}
        style={styles.reference}
      />
      <PasteLink text="Paste link" onPaste={onChange('collaborationReference')} />
    </View>
  );
}

const styles = StyleSheet.create({ reference: { marginBottom: 0 } });
