import { postProfileUpdateBasic } from '@/core/api/endpoints/members';
import { formatDate, parseDate } from '@/core/util/dateText';
import { InputDate } from '@/ui/kit/fields/InputDate';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';

import { CROSS, legacyEditor } from './legacyEditor';

/** As the service has a date, and as the field shows it. */
const STORED_FORMAT = 'YYYY-MM-DD';
const SHOWN = 'DD MMMM YYYY';

function rewrite(text: string, from: string, to: string): string {
  const date = parseDate(text, from);
  return date ? formatDate(date, to) : text;
}

const doNothing = () => undefined;

export default legacyEditor({
  title: 'Basic Info',
  back: CROSS,
  endpoint: postProfileUpdateBasic,
  valuesOf: ({ gender = '', birthdate = '', website, social_media }) => ({
    gender,
    birthdate,
    // Saving anything else would erase the one that newer forms have written.
    website: website ?? social_media?.website ?? '',
  }),
  bodyOf: (values, { id_user }) => ({ id_user, ...values }),
  renderFields: ({ formData, onChange }, { email }) => (
    <>
      <InputTextLight label="Gender" value={formData.gender} onChangeText={onChange('gender')} />
      <InputDate
        label="Birthdate"
        maximumDate={formatDate(new Date(), SHOWN)}
        value={rewrite(formData.birthdate, STORED_FORMAT, SHOWN)}
        onChangeText={(text) => onChange('birthdate')(rewrite(text, SHOWN, STORED_FORMAT))}
      />
      <InputTextLight disabled editable={false} label="Email" value={email} onChangeText={doNothing} />
      <InputTextLight label="Website" keyboardType="url" value={formData.website} onChangeText={onChange('website')} />
    </>
  ),
});
