import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

import { postBooking } from '@/core/api/endpoints/listings';
import { outcomeOf } from '@/core/api/envelope';
import { dismissKeyboard } from '@/core/platform/keyboard';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { onMemberSwitch } from '@/core/services/switchMember';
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
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { Text } from '@/ui/kit/texts/Text';

const mapParams = (getParam: GetParam<'VenueBookingScreen'>) => ({ venue: getParam('venue', undefined) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

const EMPTY = { phone: '', event_name: '', event_description: '', visitor_estimation: '', start_date: '', end_date: '' };

type Booking = typeof EMPTY;
type Field = keyof Booking;
type FormApi = FormRenderProps<Booking>;

interface State {
  /** The fields that were empty when the member last submitted the form. */
  invalidField: readonly Field[];
}

const SHOWN_FORMAT = 'DD MMMM YYYY HH.mm';
const SENT_FORMAT = 'YYYY-MM-DD HH:mm:ss';

const DATE_TIME_FIELD = {
  mode: 'datetime',
  dateFormat: SHOWN_FORMAT,
  iconRightCustom: <Icon centered type="MaterialCommunityIcons" name="calendar-clock" size="large" color={SHIP_GREY_CALM} />,
} as const;

const FIELDS = Object.keys(EMPTY) as Field[];

function toSentDate(text: string): string {
  const date = parseDate(text, SHOWN_FORMAT);
  return date ? formatDate(date, SENT_FORMAT) : '';
}

interface SectionProps {
  title: string;
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

const Section = ({ title, onLayout, children }: SectionProps) => (
  <View onLayout={onLayout}>
    <Text role="heading" size="small" weight={500} color={GUN_METAL} style={styles.heading}>
      {title}
    </Text>
    {children}
  </View>
);

/** Maps each field to the section of the form that contains it. */
const SECTION_OF = {
  phone: 'person',
  event_name: 'event',
  event_description: 'event',
  visitor_estimation: 'event',
  start_date: 'time',
  end_date: 'time',
} as const satisfies Record<Field, string>;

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

/**
 * The keys (venue and times) of the bookings that got no response. The service may have accepted them. The app can't check
 * this, because the service has no list of bookings.
 */
const unansweredBookings = new Set<string>();
onMemberSwitch(() => unansweredBookings.clear());

const MAYBE_BOOKED_MESSAGE =
  'This date is taken, maybe by you: your first request may have gone through even though you saw an error. Please check your email.';

/** A form for renting a venue for an event. */
class VenueBookingScreen extends Component<Props, State> {
  state: State = { invalidField: [] };

  _scroll?: ScrollView;
  /** The vertical position of each section in the form. */
  _sectionTops: Partial<Record<(typeof SECTION_OF)[Field], number>> = {};

  _onSubmit = async ({ formData }: { formData: Booking }) => {
    dismissKeyboard();
    const invalidField = FIELDS.filter((field) => !formData[field]);
    this.setState({ invalidField });
    const [first] = invalidField;
    if (first) {
      // The member has pressed "Book" at the end of the form. So scroll up to the section with the first empty field.
      this._scroll?.scrollTo({ y: (this._sectionTops[SECTION_OF[first]] ?? 0) - WP3 });
      return;
    }
    const {
      venue,
      userData: { id_user, full_name, email },
      navigateTo,
    } = this.props;
    const booking = {
      ...formData,
      id_ads: venue?.id_ads ?? '',
      full_name,
      email,
      id_user,
      start_date: toSentDate(formData.start_date),
      end_date: toSentDate(formData.end_date),
    };
    const bookingKey = `${booking.id_ads} ${booking.start_date} ${booking.end_date}`;
    const response = await sendForm(this.props, postBooking, booking, {
      onFailure: (failure) => {
        // If there was no response, the service may still have booked the venue. So remember this booking. If the service
        // refuses the next attempt, tell the member that the first one may have been successful.
        if (outcomeOf(failure) === 'none') {
          unansweredBookings.add(bookingKey);
          alertMessage();
        } else if (unansweredBookings.has(bookingKey)) alertMessage('Venue Booking', MAYBE_BOOKED_MESSAGE);
        else navigateTo('VenueBookingResultScreen', { status: 'FAILED' });
      },
    });
    if (!response) return;
    unansweredBookings.delete(bookingKey);
    // Only the code 200 means that the venue is booked. Other success codes mean that the service has understood the request,
    // but not booked the venue.
    navigateTo('VenueBookingResultScreen', { status: Number(response.code) === 200 ? 'SUCCESS' : 'FAILED' });
  };

  _fieldOf = (field: Field, { formData, onChange }: FormApi) => ({
    size: 'mini' as const,
    value: formData[field],
    onChangeText: onChange(field),
    textInputStyle: this.state.invalidField.includes(field) && styles.missing,
  });

  _setScroll = (scroll: ScrollView) => {
    this._scroll = scroll;
  };

  _onSectionLayout =
    (section: keyof typeof this._sectionTops) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      this._sectionTops[section] = nativeEvent.layout.y;
    };

  _renderForm = (form: FormApi) => {
    const { venue, userData } = this.props;
    const field = (name: Field) => this._fieldOf(name, form);
    return (
      <View style={styles.form}>
        <Section title="Venue Information">
          <ReadOnlyField label="Venue Name" value={venue?.title} />
        </Section>
        <Section title="Personal Data" onLayout={this._onSectionLayout('person')}>
          <ReadOnlyField label="Your Name" value={userData.full_name} />
          <ReadOnlyField label="Email" value={userData.email} />
          <InputTextLight {...field('phone')} labelv2="Phone Number" keyboardType="phone-pad" />
        </Section>
        <Section title="Event Information" onLayout={this._onSectionLayout('event')}>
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
        <Section title="Booking Information" onLayout={this._onSectionLayout('time')}>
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

export default memberScreen<Props, Params>(VenueBookingScreen, mapParams);

const styles = StyleSheet.create({
  form: { gap: WP3, padding: WP5 },
  heading: { marginBottom: WP3 },
  known: { paddingHorizontal: WP2, backgroundColor: PALE_GREY },
  missing: { borderBottomWidth: 2, borderColor: ORANGE },
});
