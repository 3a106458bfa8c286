import { Component } from 'react';
import { View } from 'react-native';

import { postEditPerformanceExperiences } from '@/core/api/endpoints/portfolio';
import type { Journey } from '@/core/api/records/journey';
import { createSavedValues } from '@/core/services/savedValues';
import { readMonth } from '@/core/util/dates';
import type { Id } from '@/core/util/read';
import { InputDate } from '@/ui/kit/fields/InputDate';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';

import { ExperienceEditor, mapEditorParams } from './ExperienceEditor';
import type { EditorParams, EditorProps } from './ExperienceEditor';
import { DESCRIPTION_EXAMPLE, MAX_DESCRIPTION_LENGTH } from './MusicFields';
import { PhotoGrid } from './PhotoGrid';
import { contentsOf, storedPhoto } from './photos';
import type { ExperiencePhoto } from './photos';
import { PickedField } from './PickedField';
import { saveWork } from './saveWork';

interface PerformanceValues {
  title: string;
  jobTitle: string;
  companyName: string;
  city: string;
  /** An existing date has the format "MM/YYYY" or "DD/MM/YYYY". A newly selected date always has the format "DD/MM/YYYY". */
  date: string;
  description: string;
  photos: readonly ExperiencePhoto[];
}

const savedPerformances = createSavedValues<PerformanceValues>();

const performanceOf = ({ title, description, additional_data: data }: Journey): PerformanceValues => ({
  title,
  jobTitle: data.role ?? '',
  companyName: data.company ?? '',
  city: data.event_location ?? '',
  date: data.event_date ?? '',
  description,
  photos: (data.media ?? []).map(storedPhoto),
});

const isComplete = ({ photos, ...texts }: PerformanceValues): boolean => photos.length > 0 && Object.values(texts).every(Boolean);

/**
 * Returns the first day of the month for a date in the format "MM/YYYY", and `undefined` for any other date.
 * `CreateExperiencePerformance` saves dates in this format, but the `InputDate` of this form only reads "DD/MM/YYYY".
 */
const readDateWithoutDay = (date: string): Date | undefined => (/^\d+\/\d+$/.test(date) ? readMonth(date)?.toDate() : undefined);

const TEXT = { bordered: true, size: 'mini' } as const;

class EditExperiencePerformance extends Component<EditorProps> {
  _initial =
    savedPerformances.newerThan(this.props.experience?.receivedAt, this.props.experience?.id_journey) ??
    (this.props.experience && performanceOf(this.props.experience));

  _onPerformanceJourney = async (id_journey: Id, values: PerformanceValues) => {
    const {
      userData: { id_user },
      refreshData,
    } = this.props;
    const { title, jobTitle, companyName, city, date, description, photos } = values;
    const getBody = async () => ({
      id_journey,
      id_user,
      title,
      role: jobTitle,
      company: companyName,
      description,
      event_date: date,
      event_location: city,
      media: await contentsOf(photos),
    });
    const options = { name: title, refresh: refreshData };
    await savedPerformances.keep(id_journey, values, saveWork(this.props, postEditPerformanceExperiences, getBody, options));
  };

  _renderFields = ({ formData, onChange }: FormRenderProps<PerformanceValues>) => (
    <View>
      <InputTextLight
        {...TEXT}
        label="Event Title"
        placeholder="Festival Suara Kota"
        value={formData.title}
        onChangeText={onChange('title')}
      />
      <PickedField kind="role" value={formData.jobTitle} onChange={onChange('jobTitle')} />
      <PickedField kind="company" value={formData.companyName} onChange={onChange('companyName')} />
      <InputTextLight
        {...TEXT}
        label="Event Location"
        placeholder="Mega Kuningan, DKI Jakarta"
        value={formData.city}
        onChangeText={onChange('city')}
      />
      <InputDate
        {...TEXT}
        label="Event Date"
        placeholder="DD/MM/YYYY"
        dateFormat="DD/MM/YYYY"
        startDate={readDateWithoutDay(formData.date)}
        value={formData.date}
        onChangeText={onChange('date')}
      />
      <InputTextLight
        {...TEXT}
        multiline
        label="Tell us about this event!"
        placeholder={DESCRIPTION_EXAMPLE}
        maxLength={MAX_DESCRIPTION_LENGTH}
        value={formData.description}
        onChangeText={onChange('description')}
      />
      <PhotoGrid photos={formData.photos} onChange={onChange('photos')} />
    </View>
  );

  render() {
    return (
      <ExperienceEditor<PerformanceValues>
        screen={this.props}
        type="performance_journey"
        name="Performance Journey"
        initial={this._initial}
        isComplete={isComplete}
        onSave={this._onPerformanceJourney}
      >
        {this._renderFields}
      </ExperienceEditor>
    );
  }
}

export default memberOnlyScreen<EditorProps, EditorParams>(EditExperiencePerformance, mapEditorParams);
