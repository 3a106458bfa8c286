import { StyleSheet, View } from 'react-native';

import { WP4 } from '@/core/util/sizes';
import { isEmailValid, isValidPhoneNumber } from '@/core/util/validators';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { ValidatedField } from '@/ui/kit/fields/ValidatedField';
import type { FormRenderProps } from '@/ui/kit/forms/Form';

export interface Participant {
  full_name: string;
  whatsapp: string;
  email: string;
}

interface Props extends Pick<FormRenderProps<Participant>, 'formData' | 'onChange'> {
  /** Called when the member presses the enter key in the field for the WhatsApp number. */
  onWhatsappSubmit: () => void;
}

const MAX_NAME_LENGTH = 22;

export const isParticipantComplete = ({ full_name: name, whatsapp, email }: Participant) =>
  name.trim() !== '' && isValidPhoneNumber(whatsapp) && isEmailValid(email);

/** The fields for the person who takes part in a live session. */
export const ParticipantFields = ({ formData, onChange, onWhatsappSubmit }: Props) => (
  <View style={styles.fields}>
    <InputTextLight
      bordered
      multiline
      noLineBreaks
      lineHeight={1}
      size="mini"
      labelv2="Nama Lengkap"
      subLabel="(untuk sertifikat)"
      placeholder="Tulis nama lengkapmu"
      autoCapitalize="words"
      maxLength={MAX_NAME_LENGTH}
      value={formData.full_name}
      onChangeText={onChange('full_name')}
    />
    <ValidatedField
      bordered
      check="whatsapp"
      size="mini"
      labelv2="Nomor Whatsapp"
      placeholder="Tulis nomor Whatsapp"
      value={formData.whatsapp}
      onChangeText={onChange('whatsapp')}
      onSubmit={onWhatsappSubmit}
    />
    <ValidatedField
      bordered
      check="email"
      size="mini"
      labelv2="Email"
      placeholder="Tulis emailmu"
      value={formData.email}
      onChangeText={onChange('email')}
      style={styles.last}
    />
  </View>
);

const styles = StyleSheet.create({
  fields: { padding: WP4 },
  last: { marginBottom: 0 },
});
