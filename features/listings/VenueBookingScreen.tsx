import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScrollView } from 'react-native';

import { postBooking } from '@/core/api/endpoints/listings';
import { outcomeOf } from '@/core/api/envelope';
import { dismissKeyboard } from '@/core/platform/keyboard';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { GUN_METAL, ORANGE, PALE_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { endAfter, formatDate, parseDate } from '@/core/util/dateText';
import { WP2, WP3, WP5 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { InputDate } from '@/ui/kit/fields/InputDate';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { Text } from '@/ui/kit/texts/Text';

const mapParams = (getParam: GetParam<'VenueBookingScreen'>) => ({ venue: getParam('venue', undefined) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

const EMPTY = { phone: '', event_name: '', event_description: '', visitor_estimation: '', start_date: '', end_date: '' };

type Booking = typeof EMPTY;
type Field = keyof Booking;
type FormApi = FormRenderProps<Booking>;

interface State {
  /** The fields that were empty when the member last pressed "Book". */
  emptyFields: readonly Field[];
}

const SHOWN_FORMAT = 'DD MMMM YYYY HH.mm';
const SENT_FORMAT = 'YYYY-MM-DD HH:mm:ss';

const DATE_TIME_FIELD = {
  mode: 'datetime',
  dateFormat: SHOWN_FORMAT,
  iconRightCustom: <Icon centered type="MaterialCommunityIcons" name="calendar-clock" size="large" color={SHIP_GREY_CALM} />,
} as const;

const FIELDS = Object.keys(EMPTY) as Field[];

/** Shown if there is no response. The app can't check whether the venue was booked, because the service has no list of bookings. */
const MAYBE_BOOKED_MESSAGE =
  'We got no response, but your booking may have gone through. Please check your email before you try again.';

function toSentDate(text: string): string {
  const date = parseDate(text, SHOWN_FORMAT);
  return date ? formatDate(date, SENT_FORMAT) : '';
}

interface SectionProps {
  title: string;
  children: ReactNode;
}

const Section = ({ title, children }: SectionProps) => (
  <View>
    <Text role="heading" size="small" weight={500} color={GUN_METAL} style={styles.heading}>
      {title}
    </Text>
    {children}
  </View>
);

const ignore = () => undefined;

/** Shows a value that can't be changed in this form, for example the member's e-mail address. */
const ReadOnlyField = ({ label, value = '' }: { label: string; value?: string }) => (
  <InputTextLight
    disabled
    editable={false}
    size="mini"
    labelv2={label}
    value={value}
    onChangeText={ignore}
    textInputStyle={styles.known}
  />
);

/** A form for renting a venue for an event. */
class VenueBookingScreen extends Component<Props, State> {
  state: State = { emptyFields: [] };

  _scroll?: ScrollView;

  _onSubmit = async ({ formData }: { formData: Booking }) => {
    dismissKeyboard();
    const emptyFields = FIELDS.filter((field) => !formData[field]);
    this.setState({ emptyFields });
    // The button "Book" is at the end of the form. Scroll up, so that the member sees the marked fields.
    if (emptyFields.length) this._scroll?.scrollTo({ y: 0 });
    else await this._send(formData);
  };

  async _send(formData: Booking) {
    const { venue, userData, navigateTo } = this.props;
    const booking = {
      ...formData,
      id_ads: venue?.id_ads ?? '',
      full_name: userData.full_name,
      email: userData.email,
      id_user: userData.id_user,
      start_date: toSentDate(formData.start_date),
      end_date: toSentDate(formData.end_date),
    };
    const response = await sendForm(this.props, postBooking, booking, {
      onFailure: (failure) => {
        if (outcomeOf(failure) === 'none') alertMessage('Venue Booking', MAYBE_BOOKED_MESSAGE);
        else navigateTo('VenueBookingResultScreen', { status: 'FAILED' });
      },
    });
    if (!response) return;
    // Only the code 200 means that the venue is booked. Other success codes mean that the service has understood the request,
    // but not booked the venue.
    navigateTo('VenueBookingResultScreen', { status: Number(response.code) === 200 ? 'SUCCESS' : 'FAILED' });
  }

  _fieldOf = (field: Field, { formData, onChange }: FormApi) => ({
    size: 'mini' as const,
    value: formData[field],
    onChangeText: onChange(field),
    textInputStyle: this.state.emptyFields.includes(field) && styles.missing,
  });

  _setScroll = (scroll: ScrollView) => {
    this._scroll = scroll;
  };

  _renderForm = (form: FormApi) => {
    const { venue, userData } = this.props;
    const field = (name: Field) => this._fieldOf(name, form);
    return (
      <View style={styles.form}>
        <Section title="Venue Information">
          <ReadOnlyField label="Venue Name" value={venue?.title} />
        </Section>
        <Section title="Personal Data">
          <ReadOnlyField label="Your Name" value={userData.full_name} />
          <ReadOnlyField label="Email" value={userData.email} />
          <InputTextLight {...field('phone')} labelv2="Phone Number" keyboardType="phone-pad" />
        </Section>
        <Section title="Event Information">
          <InputTextLight {...field('event_name')} labelv2="Event Name" autoCapitalize="sentences" />
          <InputTextLight
            {...field('event_description')}
            multiline
            lineHeight={3}
            labelv2="Event Description"
            autoCapitalize="sentences"
          />
          <InputTextLight {...field('visitor_estimation')} labelv2="Estimated Visitor" keyboardType="number-pad" />
        </Section>
        <Section title="Booking Information">
          <InputDate
            {...field('start_date')}
            {...DATE_TIME_FIELD}
            labelv2="Start Time"
            minimumDate={formatDate(new Date(), SHOWN_FORMAT)}
            onChangeText={(start) => {
              form.onChange('start_date')(start);
              form.onChange('end_date')(endAfter(start, form.formData.end_date, SHOWN_FORMAT));
            }}
          />
          <InputDate {...field('end_date')} {...DATE_TIME_FIELD} labelv2="End Time" minimumDate={form.formData.start_date} />
        </Section>
        <MainButton text="Book" onPress={form.onSubmit} />
      </View>
    );
  };

  render() {
    const { navigateBack, isLoading } = this.props;
    return (
      <Container
        scrollable
        isAvoidingView
        hasBottomNavbar
        title="Venue Booking"
        onBack={navigateBack}
        isLoading={isLoading}
        scrollBackgroundColor={WHITE}
        onScrollViewRef={this._setScroll}
      >
        <Form<Booking> initialValue={EMPTY} onSubmit={this._onSubmit}>
          {this._renderForm}
        </Form>
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(VenueBookingScreen, mapParams);

const styles = StyleSheet.create({
  form: { gap: WP3, padding: WP5 },
  heading: { marginBottom: WP3 },
  known: { paddingHorizontal: WP2, backgroundColor: PALE_GREY },
  missing: { borderBottomWidth: 2, borderColor: ORANGE },
});
