import { postProfileUpdateBasic } from '@/core/api/endpoints/profile';
import { formatDate, parseDate } from '@/core/util/dateText';
import { InputDate } from '@/ui/kit/fields/InputDate';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';

import { CROSS, legacyEditor } from './legacyEditor';

const SERVICE_DATE_FORMAT = 'YYYY-MM-DD';
const FIELD_DATE_FORMAT = 'DD MMMM YYYY';

function reformatDate(text: string, from: string, to: string): string {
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
        maximumDate={formatDate(new Date(), FIELD_DATE_FORMAT)}
        value={reformatDate(formData.birthdate, SERVICE_DATE_FORMAT, FIELD_DATE_FORMAT)}
        onChangeText={(text) => onChange('birthdate')(reformatDate(text, FIELD_DATE_FORMAT, SERVICE_DATE_FORMAT))}
      />
      <InputTextLight disabled editable={false} label="Email" value={email} onChangeText={doNothing} />
      <InputTextLight label="Website" keyboardType="url" value={formData.website} onChangeText={onChange('website')} />
    </>
  ),
});
