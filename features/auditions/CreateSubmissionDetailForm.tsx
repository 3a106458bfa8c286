import { Component } from 'react';
import { StyleSheet, View } from 'react-native';
import { object, string } from 'yup';

import type { AuditionDetails } from '@/core/services/routes/auditions';
import { appStore } from '@/core/store/store';
import { submissionDispatcher } from '@/core/store/submission';
import { GREY_DISABLE, WHITE } from '@/core/util/colors';
import { endAfter, formatDate } from '@/core/util/dateText';
import { WP3, WP4 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { CheckboxRow } from '@/ui/kit/fields/CheckboxRow';
import { InputDate } from '@/ui/kit/fields/InputDate';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { FormSection } from '@/ui/kit/forms/FormSection';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';
import { CityField } from '@/ui/widgets/pickers/CityField';
import { GenreField } from '@/ui/widgets/pickers/GenreField';

import { PosterField } from './PosterField';
import { CREATE_SUBMISSION_TEMPLATES } from './submissionTemplates';
import { TextListField } from './TextListField';

const mapParams = (getParam: GetParam<'CreateSubmissionDetailForm'>) => ({
  submissionDetail: getParam('submissionDetail', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

/** `image_uri` is only for showing the poster in the form. It isn't sent to the service. */
type DetailValues = AuditionDetails & { image_uri: string };

const ONLINE = 'Online';
const MAX_TITLE_LENGTH = 70;
const DATE_FORMAT = 'DD/MM/YYYY';

const EMPTY: DetailValues = {
  title: '',
  location_name: '',
  startDate: '',
  endDate: '',
  image: '',
  image_uri: '',
  genre: [],
  benefits: [null],
};

const VALIDATION = object({
  title: string().trim().required(),
  location_name: string().trim().required(),
  startDate: string().required(),
  endDate: string().required(),
  image: string().required(),
});

/** Step 1 of proposing an audition: poster, title, place, dates, benefits and genres. */
class CreateSubmissionDetailForm extends Component<Props> {
  _initialValue: DetailValues = { ...EMPTY, ...this.props.submissionDetail };

  _leave = () => {
    appStore.dispatch(submissionDispatcher.submissionDataClear());
    this.props.navigateBack();
  };

  _next = ({ formData: { image_uri: _uri, ...submissionDetail } }: { formData: DetailValues }) =>
    this.props.navigateTo('CreateSubmissionInfoForm', { submissionDetail });

  _renderDetails({ formData, onChange }: FormRenderProps<DetailValues>) {
    const { title, location_name: city, startDate, endDate } = formData;
    const today = formatDate(new Date(), DATE_FORMAT);
    const isOnline = city === ONLINE;
    return (
      <FormSection title="INFORMASI">
        <InputTextLight
          bordered
          size="mini"
          labelv2="Judul Audition"
          autoCapitalize="sentences"
          placeholder="Tuliskan judul Audition"
          maxLength={MAX_TITLE_LENGTH}
          value={title}
          onChangeText={onChange('title')}
        />
        <CityField
          createNew
          label="Kota/Lokasi Audition"
          placeholder="Tuliskan Kota/lokasi"
          value={city}
          onChange={onChange('location_name')}
        />
        <View style={styles.online}>
          <CheckboxRow
            title="Online Audition"
            checked={isOnline}
            onPress={() => onChange('location_name')(isOnline ? '' : ONLINE)}
          />
        </View>
        <View style={styles.dates}>
          <View style={styles.date}>
            <InputDate
              bordered
              size="mini"
              labelv2="Tanggal dimulai"
              placeholder="Start Date"
              dateFormat={DATE_FORMAT}
              minimumDate={today}
              value={startDate}
              onChangeText={(start) => {
                onChange('startDate')(start);
                onChange('endDate')(endAfter(start, endDate, DATE_FORMAT));
              }}
            />
          </View>
          <View style={styles.date}>
            <InputDate
              bordered
              size="mini"
              labelv2="Tanggal selesai"
              placeholder="Deadline"
              dateFormat={DATE_FORMAT}
              minimumDate={startDate || today}
              value={endDate}
              onChangeText={onChange('endDate')}
            />
          </View>
        </View>
      </FormSection>
    );
  }

  _renderForm = (form: FormRenderProps<DetailValues>) => {
    const { formData, onChange, isValid, onSubmit } = form;
    return (
      <FormPage
        isSectioned
        title="Buat Audition"
        action={{ text: 'Next', isEnabled: isValid, onPress: onSubmit }}
        leave={{ when: true, template: CREATE_SUBMISSION_TEMPLATES.EXIT_WARNING, onLeave: this._leave }}
      >
        <View style={styles.page}>
          <FormSection>
            <PosterField
              uri={formData.image_uri}
              onChange={({ uri, base64 }) => {
                onChange('image')(base64);
                onChange('image_uri')(uri);
              }}
            />
          </FormSection>
          {this._renderDetails(form)}
          <FormSection title="BENEFITS">
            <TextListField
              label="Benefit #"
              placeholder="Tuliskan deskripsi singkat tentang benefit"
              maxLength={MAX_TITLE_LENGTH}
              add={{ text: '+ Tambahkan Benefit Lainnya' }}
              values={formData.benefits}
              onChange={onChange('benefits')}
            />
          </FormSection>
          <FormSection isLast>
            <GenreField
              genres={formData.genre}
              onChange={onChange('genre')}
              label={
                <>
                  {'Genre '}
                  <Text size="mini" color={GREY_DISABLE}>
                    (Contoh: Rock)
                  </Text>
                </>
              }
              link={<IconTextLink text="+ Tambahkan Genre" />}
            />
          </FormSection>
        </View>
      </FormPage>
    );
  };

  render() {
    return (
      <Form<DetailValues> initialValue={this._initialValue} validation={VALIDATION} onSubmit={this._next}>
        {this._renderForm}
      </Form>
    );
  }
}

export default memberOnlyScreen<Props, Params>(CreateSubmissionDetailForm, mapParams);

const styles = StyleSheet.create({
  page: { paddingBottom: WP4, backgroundColor: WHITE },
  online: { marginTop: -WP3, marginBottom: WP3 },
  dates: { flexDirection: 'row', gap: WP3 },
  date: { flex: 1 },
});
