import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScrollView } from 'react-native';
import { number, object, string } from 'yup';

import type { RouteParams } from '@/core/services/routeParams';
import { sessionDispatcher } from '@/core/store/session';
import { appStore } from '@/core/store/store';
import { CLEAR_BLUE, GREY_DISABLE, REDDISH, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP4 } from '@/core/util/sizes';
import { InfoDialog } from '@/ui/kit/dialogs/InfoDialog';
import { CheckboxRow } from '@/ui/kit/fields/CheckboxRow';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { FormSection } from '@/ui/kit/forms/FormSection';
import { Icon } from '@/ui/kit/pictures/Icon';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { Text } from '@/ui/kit/texts/Text';
import { SelectDate } from '@/ui/widgets/pickers/SelectDate';

import { EXIT_WARNING, INFO, MODERATOR_OPTIONS, PRICE } from './createSessionConstants';
import { NumberStepper } from './NumberStepper';
import { OptionDropdown } from './OptionDropdown';
import { SegmentedOptions } from './SegmentedOptions';

type Content = NonNullable<RouteParams['CreateSessionSpeakerForm']['sessionDetail']>;
type FormApi = FormRenderProps<Content>;

const FORM_VALIDATION = object({
  title: string().required(),
  description: string().required(),
  date_schedule: string().required(),
  session_moderator: string().required(),
  price: string().required(),
  total_seats: number().required(),
});

const MIN_SEATS = 10;

const EMPTY: Content = {
  title: '',
  description: '',
  available_presentation: 0,
  date_schedule: '',
  session_moderator: '',
  price: '',
  total_seats: MIN_SEATS,
};

const Label = ({ text, hint }: { text: string; hint?: string }) => (
  <Text size="mini" weight={400} color={SHIP_GREY} style={styles.label}>
    {text}
    {hint ? <Text size="mini" color={GREY_DISABLE}>{` ${hint}`}</Text> : null}
  </Text>
);

const Info = ({ about }: { about: 'materi' | 'tiket' }) => (
  <InfoDialog template={INFO[about]} accessibilityLabel={INFO[about].title}>
    <Icon centered type="MaterialCommunityIcons" name="information-outline" color={CLEAR_BLUE} />
  </InfoDialog>
);

/** The first step of proposing a live session: its topic, schedule and ticket price. */
class CreateSessionContentForm extends Component<MemberOnlyScreenProps> {
  _scroll = createRef<ScrollView>();

  _onNext = ({ formData }: { formData: Content }) =>
    this.props.navigateTo('CreateSessionSpeakerForm', {
      sessionDetail: { ...formData, price: formData.price.replace('Rp ', '') },
    });

  /** Scrolls down when the list of prices opens, because the list is at the lower end of the page. */
  _showList = () => this._scroll.current?.scrollToEnd();

  _onLeave = () => {
    appStore.dispatch(sessionDispatcher.sessionDataClear());
    this.props.navigateBack();
  };

  _renderMaterial({ formData, onChange }: FormApi) {
    const isReady = formData.available_presentation === 1;
    return (
      <FormSection title="MATERI">
        <InputTextLight
          bordered
          size="mini"
          labelv2="Judul"
          placeholder="Tulis topik sesimu"
          autoCapitalize="sentences"
          value={formData.title}
          onChangeText={onChange('title')}
        />
        <InputTextLight
          bordered
          multiline
          lineHeight={3}
          maxLine={7}
          size="mini"
          labelv2="Poin materi yang dibawakan"
          subLabel="(3 poin)"
          placeholder="Tulis poin materi yang akan dibawakan"
          autoCapitalize="sentences"
          value={formData.description}
          onChangeText={onChange('description')}
        />
        <View style={styles.tick}>
          <CheckboxRow
            checked={isReady}
            title="Materi presentasi sudah tersedia"
            titleColor={isReady ? REDDISH : SHIP_GREY}
            onPress={() => onChange('available_presentation')(isReady ? 0 : 1)}
          />
          <Info about="materi" />
        </View>
      </FormSection>
    );
  }

  _renderTerms({ formData, onChange }: FormApi) {
    const { date_schedule: month } = formData;
    return (
      <FormSection title="INFO SESI">
        <Label text="Jadwal Sesi" />
        <SelectDate
          dateFormat="MM/YYYY"
          withDate={false}
          minimumDate={new Date()}
          value={month}
          onChangeDate={(next) => {
            // `SelectDate` also calls this function with its initial value. Don't count that as input by the member.
            if (next !== month) onChange('date_schedule')(next);
          }}
        />
        <Label text="Moderator Sesi" />
        <SegmentedOptions
          options={MODERATOR_OPTIONS}
          value={formData.session_moderator}
          onChange={onChange('session_moderator')}
          style={styles.field}
        />
      </FormSection>
    );
  }

  _renderTickets({ formData, onChange }: FormApi) {
    return (
      <FormSection isLast title="TIKET" info={<Info about="tiket" />}>
        <Label text="Harga Tiket" hint="(Minimal Rp 35.000)" />
        <OptionDropdown
          accessibilityLabel="Harga Tiket"
          options={PRICE}
          value={formData.price}
          onChange={onChange('price')}
          onOpened={this._showList}
          style={styles.field}
        />
        <Label text="Kuota Tiket" hint="(Minimal 10 tiket)" />
        <View style={styles.field}>
          <NumberStepper minValue={MIN_SEATS} value={formData.total_seats} onChange={onChange('total_seats')} />
        </View>
        <View style={styles.end} />
      </FormSection>
    );
  }

  render() {
    return (
      <Form<Content> initialValue={EMPTY} validation={FORM_VALIDATION} onSubmit={this._onNext}>
        {(form) => (
          <FormPage
            isSectioned
            title="Create Session"
            action={{ text: 'Next', isEnabled: form.isValid, onPress: form.onSubmit }}
            leave={{ when: true, template: EXIT_WARNING, onLeave: this._onLeave }}
            scrollRef={this._scroll}
          >
            {this._renderMaterial(form)}
            {this._renderTerms(form)}
            {this._renderTickets(form)}
          </FormPage>
        )}
      </Form>
    );
  }
}

export default memberOnlyScreen(CreateSessionContentForm);

const styles = StyleSheet.create({
  label: { marginBottom: WP1 },
  field: { marginBottom: WP4 },
  // Space for the open list of prices.
  end: { height: 88 },
  tick: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: WP4 },
});
