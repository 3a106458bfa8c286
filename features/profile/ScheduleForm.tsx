import { Component } from 'react';
import { object, string } from 'yup';

import { putSchedule } from '@/core/api/endpoints/profile';
import type { PerformanceSchedule } from '@/core/api/records/performanceSchedule';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { addConcert } from '@/core/services/changes/createEndpoints';
import { reportChange } from '@/core/services/changes/ownChanges';
import { REDDISH, SHIP_GREY } from '@/core/util/colors';
import { formatDate } from '@/core/util/dateText';
import { dayjs } from '@/core/util/dayjs';
import { CheckboxRow } from '@/ui/kit/fields/CheckboxRow';
import { InputDate } from '@/ui/kit/fields/InputDate';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { FormSection } from '@/ui/kit/forms/FormSection';
import { Icon } from '@/ui/kit/pictures/Icon';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { Text } from '@/ui/kit/texts/Text';
import { SelectDate } from '@/ui/widgets/pickers/SelectDate';

/** Without `initialValues`, or with an empty record, the form adds a new concert. */
function mapParams(getParam: GetParam<'ScheduleForm'>) {
  const concert = getParam('initialValues', undefined);
  return { concert: concert?.id_schedule ? concert : undefined };
}

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface ScheduleFormValues extends Pick<PerformanceSchedule, 'event_name' | 'event_location' | 'broadcast_notif'> {
  date: string;
  time: string;
}

const DATE_FORMAT = 'YYYY-MM-DD';
const TIME_FORMAT = 'HH:mm';

const FORM_VALIDATION = object({
  event_name: string().required(),
  event_location: string().required(),
  date: string().required(),
  time: string().required(),
});

/** Returns the initial values of the form. A new concert starts with the current date and time. */
function valuesOf(concert: PerformanceSchedule | undefined): ScheduleFormValues {
  const start = concert ? concert.event_date : new Date();
  return {
    event_name: concert?.event_name ?? '',
    event_location: concert?.event_location ?? '',
    broadcast_notif: concert?.broadcast_notif ?? 0,
    date: formatDate(start, DATE_FORMAT),
    time: formatDate(start, TIME_FORMAT),
  };
}

/** Adds or edits a concert of the member. */
class ScheduleForm extends Component<Props> {
  _initial = valuesOf(this.props.concert);

  _onAddSchedule = async ({ formData }: { formData: ScheduleFormValues }) => {
    const {
      concert,
      navigateBack,
      userData: { id_user },
    } = this.props;
    const { date, time, event_name, event_location, broadcast_notif } = formData;
    const event_date = `${date} ${time}`;
    if (!dayjs(event_date).isAfter(dayjs())) {
      alertMessage(null, 'Tanggal dan waktu schedule tidak boleh kurang dari waktu sekarang');
      return;
    }
    const fields = { id_user, event_name, event_location, event_date, broadcast_notif };
    const id = concert?.id_schedule;
    const response = id
      ? await sendForm(this.props, putSchedule, { ...fields, id_schedule: id })
      : await sendForm(this.props, addConcert, fields);
    if (!response) return;
    reportChange({ kind: 'concert' });
    navigateBack();
  };

  _renderInfo({ formData, onChange }: FormRenderProps<ScheduleFormValues>) {
    const { date } = formData;
    const now = dayjs();
    return (
      <FormSection title="SCHEDULE INFO">
        <InputTextLight
          bordered
          size="mini"
          labelv2="Nama Event"
          placeholder="Nama event/acara yang kamu ikuti"
          value={formData.event_name}
          onChangeText={onChange('event_name')}
        />
        <InputTextLight
          bordered
          size="mini"
          labelv2="Lokasi Event"
          placeholder="Lokasi event/acara yang kamu ikuti"
          value={formData.event_location}
          onChangeText={onChange('event_location')}
        />
        <SelectDate
          label="Tanggal Event"
          dateFormat={DATE_FORMAT}
          minimumDate={now.toDate()}
          value={date}
          onChangeDate={(next) => {
            // `SelectDate` also calls this function with its initial value. Without this check, the form would count as
            // changed.
            if (next !== date) onChange('date')(next);
          }}
        />
        <InputDate
          bordered
          size="mini"
          mode="time"
          dateFormat={TIME_FORMAT}
          placeholder="12:00"
          iconRightCustom={<Icon centered type="Entypo" name="chevron-down" size="mini" color={SHIP_GREY} />}
          labelv2="Waktu Tampil Mulai Pukul:"
          // If the concert is today, it must start later than now. On later days, every time is possible.
          minimumDate={date === now.format(DATE_FORMAT) ? now.format(TIME_FORMAT) : null}
          value={formData.time}
          onChangeText={onChange('time')}
        />
      </FormSection>
    );
  }

  _renderSharing({ formData, onChange }: FormRenderProps<ScheduleFormValues>) {
    const isShared = formData.broadcast_notif === 1;
    return (
      <FormSection isLast title="Bagikan Jadwal Konser">
        <Text size="mini" color={SHIP_GREY}>
          Sekarang kamu dapat membagikan jadwal konsermu kepada semua followers. Bagikan informasi ini kepada mereka untuk datang
          & melihat penampilanmu sekarang.
        </Text>
        <CheckboxRow
          title="Bagikan kepada followers saya"
          checked={isShared}
          titleColor={isShared ? REDDISH : SHIP_GREY}
          onPress={() => onChange('broadcast_notif')(isShared ? 0 : 1)}
        />
      </FormSection>
    );
  }

  render() {
    const { concert, isLoading, navigateBack } = this.props;
    return (
      <Form<ScheduleFormValues> initialValue={this._initial} validation={FORM_VALIDATION} onSubmit={this._onAddSchedule}>
        {(form) => (
          <FormPage
            isSectioned
            title={concert ? 'Edit Schedule' : 'Tambah Schedule'}
            action={{ text: concert ? 'Simpan' : 'Tambah', isEnabled: form.isValid, isBusy: isLoading, onPress: form.onSubmit }}
            leave={{ when: false, onLeave: navigateBack }}
          >
            {this._renderInfo(form)}
            {this._renderSharing(form)}
          </FormPage>
        )}
      </Form>
    );
  }
}

export default memberOnlyScreen<Props, Params>(ScheduleForm, mapParams);
