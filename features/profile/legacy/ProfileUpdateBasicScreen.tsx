import { postProfileUpdateBasic } from '@/core/api/endpoints/profile';
import { formatDate, parseDate } from '@/core/util/dateText';
import { InputDate } from '@/ui/kit/fields/InputDate';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';

import { CROSS, legacyEditor } from './legacyEditor';

/** The date formats of the service and of the field. */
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
    // Newer forms store the web site in `social_media`. If this form didn't start with that value, saving it would delete
    // the web site.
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
