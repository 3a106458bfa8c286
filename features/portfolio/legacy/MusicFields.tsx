import { StyleSheet, View } from 'react-native';

import type { Journey } from '@/core/api/records/journey';
import { GREY } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP1, WP3 } from '@/core/util/sizes';
import { CheckboxRow } from '@/ui/kit/fields/CheckboxRow';
import { InputDate } from '@/ui/kit/fields/InputDate';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { RequiredMark } from '@/ui/kit/fields/RequiredMark';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { Text } from '@/ui/kit/texts/Text';

import { contentsOf } from '../photos';
import type { ExperiencePhoto } from '../photos';
import { PickedField } from '../PickedField';

import { withEndMonth, NO_MONTHS, withStartMonth, toggleCurrentRole } from './months';
import type { Months } from './months';
import { PhotoGrid } from './PhotoGrid';

export interface MusicValues {
  jobTitle: string;
  companyName: string;
  months: Months;
  description: string;
  photos: readonly ExperiencePhoto[];
}

export const EMPTY_MUSIC: MusicValues = { jobTitle: '', companyName: '', months: NO_MONTHS, description: '', photos: [] };

const NOW = 'Now';

export const musicValuesOf = ({ description, additional_data: data }: Journey): MusicValues => ({
  jobTitle: data.role ?? '',
  companyName: data.company ?? '',
  months: {
    startDate: data.date_join?.start ?? '',
    endDate: data.date_join?.until ?? '',
    isCurrentlyHere: data.date_join?.until === NOW,
  },
  description,
  photos: (data.media ?? []).map((uri) => ({ uri })),
});

export const isMusicComplete = ({ jobTitle, companyName, months, description, photos }: MusicValues): boolean =>
  !!(jobTitle && companyName && months.startDate && months.endDate && description && photos.length);

/** Resolves with the request body. Downloads existing photos first, because the body contains all photos as Base64 text. */
export const musicBody = async ({ jobTitle, companyName, months, description, photos }: MusicValues, id_user?: Id) => ({
  id_user,
  role: jobTitle,
  company: companyName,
  description,
  startJoin: months.startDate,
  until: months.isCurrentlyHere ? NOW : months.endDate,
  media: await contentsOf(photos),
});

export const MAX_DESCRIPTION_LENGTH = 160;
export const DESCRIPTION_EXAMPLE = 'Band indie pop asal Bandung yang memainkan lagu sendiri dan cover lagu 90-an.';

const MONTH = { bordered: true, size: 'mini', dateFormat: 'MM/YYYY' } as const;

/** The fields for a role in music. The forms for adding and for editing share them. */
export const MusicFields = ({ formData, onChange, required }: FormRenderProps<MusicValues> & { required?: boolean }) => {
  const { months } = formData;
  const changeMonths = onChange('months');
  return (
    <View>
      <PickedField kind="role" required={required} value={formData.jobTitle} onChange={onChange('jobTitle')} />
      <PickedField kind="company" required={required} value={formData.companyName} onChange={onChange('companyName')} />
      <View style={styles.label}>
        <Text size="mini" weight={500} color={GREY}>
          How long were you joined?
        </Text>
        {required && <RequiredMark />}
      </View>
      <View style={styles.months}>
        <InputDate
          {...MONTH}
          placeholder="Start Date (MM/YYYY)"
          maximumDate={months.maxStartDate}
          value={months.startDate}
          onChangeText={(month) => changeMonths(withStartMonth(months, month))}
          style={styles.month}
        />
        <InputDate
          {...MONTH}
          placeholder="End Date (MM/YYYY)"
          minimumDate={months.minEndDate}
          value={months.endDate}
          onChangeText={(month) => changeMonths(withEndMonth(months, month))}
          style={styles.month}
        />
      </View>
      <CheckboxRow
        title="I currently work in this role"
        checked={months.isCurrentlyHere}
        onPress={() => changeMonths(toggleCurrentRole(months))}
      />
      <InputTextLight
        bordered
        multiline
        size="mini"
        required={required}
        label="Tell us about this journey!"
        placeholder={DESCRIPTION_EXAMPLE}
        maxLength={MAX_DESCRIPTION_LENGTH}
        value={formData.description}
        onChangeText={onChange('description')}
        style={styles.description}
      />
      <PhotoGrid required={required} photos={formData.photos} onChange={onChange('photos')} />
    </View>
  );
};

const styles = StyleSheet.create({
  label: { flexDirection: 'row', marginBottom: WP1 },
  months: { flexDirection: 'row', gap: WP3 },
  month: { flex: 1, width: 'auto', marginBottom: WP1 },
  description: { marginTop: WP3 },
});
