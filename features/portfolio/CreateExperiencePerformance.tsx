import { Component } from 'react';
import { View } from 'react-native';

import { postUpdatePerformanceJourney } from '@/core/api/endpoints/portfolio';
import { addPerformance } from '@/core/services/changes/createEndpoints';
import { REDDISH, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { readMonth } from '@/core/util/dates';
import { dayjs } from '@/core/util/dayjs';
import { CheckboxRow } from '@/ui/kit/fields/CheckboxRow';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { FormSection } from '@/ui/kit/forms/FormSection';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';
import { SelectDate } from '@/ui/widgets/pickers/SelectDate';

import { performanceValuesOf } from './performanceValues';
import type { PerformanceValues } from './performanceValues';
import { PhotoCards } from './PhotoCards';
import { PickedField } from './PickedField';
import { saveWork } from './saveWork';

/** If `experience` is set, the form edits this performance. If not, the form adds a new one. */
const mapParams = (getParam: GetParam<'CreateExperiencePerformance'>) => ({
  experience: getParam('experience', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

const SOLO = 'Solo Performance';
const MONTH_FORMAT = 'MM/YYYY';

/** Returns '' if the date is empty or can't be read. */
const monthOf = (date: string): string => readMonth(date)?.format(MONTH_FORMAT) ?? '';

const isComplete = ({ title, role, company, event_location: place }: PerformanceValues): boolean =>
  !!(title && role && company && place);

const OPTIONAL = (
  <Text size="mini" color={SHIP_GREY_CALM}>
    (Opsional)
  </Text>
);
const TEXT = { bordered: true, size: 'mini' } as const;
/** Two lines high, because the placeholder needs two lines on a small phone. */
const LONG_TEXT = { ...TEXT, multiline: true, noLineBreaks: true, lineHeight: 2, maxLine: 3 } as const;

/** Adds or edits a performance of the member. */
class CreateExperiencePerformance extends Component<Props> {
  _initial = performanceValuesOf(this.props.experience);

  _onPerformanceJourney = async ({ formData }: { formData: PerformanceValues }) => {
    const {
      experience,
      userData: { id_user },
    } = this.props;
    const { photos, event_date: date, description: _description, ...texts } = formData;
    const body = {
      ...texts,
      id_user,
      // A date that can't be read stays as it is. Without a date, use the current month.
      event_date: monthOf(date) || date || dayjs().format(MONTH_FORMAT),
      // The service also accepts the URLs of existing photos.
      media: photos.map(({ base64, uri }) => base64 ?? uri),
    };
    const id_journey = experience?.id_journey;
    const options = {
      message: `Experience berhasil ${id_journey ? 'diperbarui' : 'ditambahkan'}`,
      mayAskForReview: !id_journey,
    };
    if (id_journey) await saveWork(this.props, postUpdatePerformanceJourney, { ...body, id_journey }, options);
    else await saveWork(this.props, addPerformance, body, options);
  };

  _renderEvent({ formData, onChange }: FormRenderProps<PerformanceValues>) {
    const month = monthOf(formData.event_date);
    return (
      <FormSection title="EVENT EXPERIENCES">
        <InputTextLight
          {...LONG_TEXT}
          labelv2="Nama Event"
          placeholder="Nama event kamu bermain. Contoh: Velumo Festival"
          value={formData.title}
          onChangeText={onChange('title')}
        />
        <SelectDate
          label="Bulan & Tahun Event Tersebut"
          withDate={false}
          maximumDate={new Date()}
          dateFormat={MONTH_FORMAT}
          value={month}
          onChangeDate={(next) => {
            // `SelectDate` also reports its initial value. Ignore it, because the member hasn't changed anything.
            if (next !== month) onChange('event_date')(next);
          }}
        />
        <InputTextLight
          {...LONG_TEXT}
          labelv2="Lokasi Event"
          placeholder="Tuliskan lokasi event yang kamu ikuti. Contoh: Ruang Putih"
          value={formData.event_location}
          onChangeText={onChange('event_location')}
        />
      </FormSection>
    );
  }

  _renderRole({ formData, onChange }: FormRenderProps<PerformanceValues>) {
    const isSolo = formData.company === SOLO;
    return (
      <FormSection title="ROLES INFORMATIONS">
        <PickedField
          kind="role"
          labelv2="Role / Posisi"
          placeholder="Tuliskan posisimu di group itu. Contoh: Back Singer"
          value={formData.role}
          onChange={onChange('role')}
        />
        {!isSolo && (
          <InputTextLight
            {...TEXT}
            labelv2="Nama Band / Group / Team"
            placeholder="Tuliskan nama band / group / team kamu"
            value={formData.company}
            onChangeText={onChange('company')}
          />
        )}
        <CheckboxRow
          title="Saya pemain solo (Solo Performance)"
          checked={isSolo}
          titleColor={isSolo ? REDDISH : SHIP_GREY}
          onPress={() => onChange('company')(isSolo ? '' : SOLO)}
        />
      </FormSection>
    );
  }

  _renderPhotos({ formData: { photos }, onChange }: FormRenderProps<PerformanceValues>) {
    const change = onChange('photos');
    return (
      <FormSection isLast title="MEDIA" info={OPTIONAL}>
        <PhotoCards
          photos={photos}
          onAdd={(photo) => change([...photos, photo])}
          onReplace={(photo, other) => change(photos.flatMap((one) => (one === photo ? (other ?? []) : one)))}
        />
      </FormSection>
    );
  }

  render() {
    const { isLoading, navigateBack } = this.props;
    return (
      <Form<PerformanceValues> initialValue={this._initial} onSubmit={this._onPerformanceJourney}>
        {(form) => (
          <FormPage
            isSectioned
            title="Tambah Experiences"
            action={{ text: 'Simpan', isEnabled: isComplete(form.formData), isBusy: isLoading, onPress: form.onSubmit }}
            leave={{ when: false, onLeave: navigateBack }}
          >
            <View>
              {this._renderEvent(form)}
              {this._renderRole(form)}
              {this._renderPhotos(form)}
            </View>
          </FormPage>
        )}
      </Form>
    );
  }
}

export default memberOnlyScreen<Props, Params>(CreateExperiencePerformance, mapParams);
