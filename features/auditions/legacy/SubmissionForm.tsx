import { Component } from 'react';
import { StyleSheet, View } from 'react-native';
import { object, string } from 'yup';

import type { PickedPhoto } from '@/core/platform/photos';
import type { PictureSource } from '@/core/platform/picture';
import { appStore } from '@/core/store/store';
import { submissionDispatcher } from '@/core/store/submission';
import { PALE_GREY_TWO, SHIP_GREY, WHITE } from '@/core/util/colors';
import { formatDate } from '@/core/util/dateText';
import { filledList } from '@/core/util/filledList';
import { WP100, WP2, WP3 } from '@/core/util/sizes';
import { BottomBar } from '@/ui/kit/buttons/BottomBar';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { InputDate } from '@/ui/kit/fields/InputDate';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { ConfirmLeave } from '@/ui/kit/forms/ConfirmLeave';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormSection } from '@/ui/kit/forms/FormSection';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { Text } from '@/ui/kit/texts/Text';
import { PhotoSheet } from '@/ui/widgets/photo/PhotoSheet';
import { closablePhotoSourceRows } from '@/ui/widgets/photo/photoSourceRows';
import { InputModal } from '@/ui/widgets/pickers/InputModal';
import { PickerChip } from '@/ui/widgets/pickers/PickerChip';
import { GENRE_SOURCE } from '@/ui/widgets/pickers/pickSources';
import { SelectionBar } from '@/ui/widgets/pickers/SelectionBar';

import { TextListField } from '../TextListField';

interface SubmissionData {
  coverImageUri: string;
  coverImageb64: string;
  title: string;
  startDate: string;
  endDate: string;
  location: string;
  genres: readonly string[];
  requirements: readonly (string | null)[];
  benefits: readonly (string | null)[];
  description: string;
}

type FormApi = FormRenderProps<SubmissionData>;

const EMPTY: SubmissionData = {
  coverImageUri: '',
  coverImageb64: '',
  title: '',
  startDate: '',
  endDate: '',
  location: '',
  genres: [],
  requirements: [''],
  benefits: [''],
  description: '',
};

const requiredText = string().trim().required();
const VALIDATION = object({
  coverImageb64: requiredText,
  title: requiredText,
  startDate: requiredText,
  endDate: requiredText,
  location: requiredText,
  requirements: filledList(),
  benefits: filledList(),
  description: requiredText,
});

const NO_COVER: PictureSource = require('@/assets/images/bannerSubmission.png');
const SHAPE = [32, 13] as const;
const PHOTO_OPTIONS = { allowsEditing: true, aspect: SHAPE } as const;
const DATE_FORMAT = 'DD/MM/YYYY';
const MAX_TITLE_LENGTH = 40;
const MAX_DESCRIPTION_LENGTH = 300;
const GENRE_CHOICES = [
  { key: 'all', text: 'All Genre' },
  { key: 'specific', text: 'Specific Genre' },
];

/**
 * An older form for proposing an audition. It doesn't send anything. Instead, it opens the newer form with the same texts.
 * The cover isn't passed on, because the newer form needs a square poster.
 */
class SubmissionForm extends Component<MemberOnlyScreenProps, { hasGenres: boolean }> {
  state = { hasGenres: false };

  _create = ({ formData }: { formData: SubmissionData }) => {
    const { title, startDate, endDate, location, genres, requirements, benefits, description } = formData;
    appStore.dispatch(
      submissionDispatcher.submissionDataSet({ description, term_condition: requirements.filter(Boolean).join('\n') }),
    );
    this.props.navigateTo('CreateSubmissionDetailForm', {
      submissionDetail: { title, startDate, endDate, location_name: location, genre: genres, benefits: benefits.filter(Boolean) },
    });
  };

  _renderCover({ formData, onChange }: FormApi) {
    const { coverImageUri: uri } = formData;
    const _onPicked = (picture: PickedPhoto) => {
      onChange('coverImageUri')(picture.uri);
      onChange('coverImageb64')(picture.base64);
    };
    return (
      <View>
        <Image source={uri ? { uri } : NO_COVER} size={WP100} aspectRatio={SHAPE[0] / SHAPE[1]} accessibilityLabel="Cover" />
        <PhotoSheet options={PHOTO_OPTIONS} onPicked={_onPicked} renderRows={closablePhotoSourceRows}>
          {(open) => (
            <View style={styles.photo}>
              <IconTextLink text="Add photo" icon="camera-plus" onPress={open} />
            </View>
          )}
        </PhotoSheet>
      </View>
    );
  }

  _renderDetails({ formData, onChange }: FormApi) {
    const { title, startDate, endDate, location } = formData;
    return (
      <FormSection>
        <InputTextLight
          required
          size="mini"
          label="Title"
          autoCapitalize="sentences"
          placeholder="Submission Title"
          maxLength={MAX_TITLE_LENGTH}
          value={title}
          onChangeText={onChange('title')}
        />
        <View style={styles.dates}>
          <View style={styles.date}>
            <InputDate
              size="mini"
              label="Date of Submission"
              placeholder="Start Date"
              dateFormat={DATE_FORMAT}
              minimumDate={formatDate(new Date(), DATE_FORMAT)}
              maximumDate={endDate}
              value={startDate}
              onChangeText={onChange('startDate')}
            />
          </View>
          <View style={styles.date}>
            <InputDate
              size="mini"
              label="Deadline"
              placeholder="End Date"
              dateFormat={DATE_FORMAT}
              minimumDate={startDate}
              value={endDate}
              onChangeText={onChange('endDate')}
            />
          </View>
        </View>
        <InputTextLight
          required
          size="mini"
          label="Location of Event"
          autoCapitalize="sentences"
          placeholder="Studio, Cafe, or another cool place"
          value={location}
          onChangeText={onChange('location')}
        />
      </FormSection>
    );
  }

  _renderGenres({ formData: { genres }, onChange }: FormApi) {
    const { hasGenres } = this.state;
    const _choose = (key: string) => {
      this.setState({ hasGenres: key === 'specific' });
      if (key === 'all' && genres.length) onChange('genres')([]);
    };
    return (
      <FormSection>
        <SelectionBar options={GENRE_CHOICES} selectedValue={hasGenres ? 'specific' : 'all'} onPress={_choose} />
        <Text size="xmini" color={SHIP_GREY} style={styles.note}>
          Music Preferences for this Submission
        </Text>
        {hasGenres && (
          <>
            <InputModal
              triggerComponent={<IconTextLink text="Genre" icon="plus" />}
              header="Select Genre"
              placeholder="Search genre here..."
              {...GENRE_SOURCE}
              refreshOnSelect
              onChange={(genre) => genre && !genres.includes(genre) && onChange('genres')([...genres, genre])}
            />
            <View style={styles.chips}>
              {genres.map((genre) => (
                <PickerChip
                  key={genre}
                  isRemovable
                  title={genre}
                  onPress={() => onChange('genres')(genres.filter((one) => one !== genre))}
                />
              ))}
            </View>
          </>
        )}
      </FormSection>
    );
  }

  _renderForm = (form: FormApi) => {
    const { formData, onChange, isValid, isDirty, onSubmit } = form;
    return (
      <ConfirmLeave when={isDirty} template={{ variant: 'sheet' }} onLeave={this.props.navigateBack}>
        {(leave) => (
          <Container
            scrollable
            isAvoidingView
            title="Create Submission"
            onBack={leave}
            scrollBackgroundColor={PALE_GREY_TWO}
            outsideScrollContent={() => (
              <BottomBar isForm>
                <MainButton text="Create" disabled={!isValid || !isDirty} onPress={onSubmit} />
              </BottomBar>
            )}
          >
            <View style={styles.page}>
              {this._renderCover(form)}
              {this._renderDetails(form)}
              {this._renderGenres(form)}
              <FormSection>
                <TextListField
                  isRequired
                  label="Requirements "
                  placeholder="Memiliki lagu ciptaan sendiri"
                  maxLength={MAX_TITLE_LENGTH}
                  add={{ text: 'Requirement', icon: 'plus' }}
                  values={formData.requirements}
                  onChange={onChange('requirements')}
                />
              </FormSection>
              <FormSection>
                <TextListField
                  isRequired
                  label="Benefits "
                  placeholder="Kontrak bermain selama satu tahun"
                  maxLength={MAX_TITLE_LENGTH}
                  add={{ text: 'Benefit', icon: 'plus' }}
                  values={formData.benefits}
                  onChange={onChange('benefits')}
                />
              </FormSection>
              <FormSection isLast>
                <InputTextLight
                  bordered
                  multiline
                  required
                  size="mini"
                  label="Description of your Submission"
                  autoCapitalize="sentences"
                  placeholder="This Submission give you the best oppourtunites.."
                  maxLength={MAX_DESCRIPTION_LENGTH}
                  value={formData.description}
                  onChangeText={onChange('description')}
                />
              </FormSection>
            </View>
          </Container>
        )}
      </ConfirmLeave>
    );
  };

  render() {
    return (
      <Form<SubmissionData> initialValue={EMPTY} validation={VALIDATION} onSubmit={this._create}>
        {this._renderForm}
      </Form>
    );
  }
}

export default memberOnlyScreen(SubmissionForm);

const styles = StyleSheet.create({
  page: { backgroundColor: WHITE },
  photo: { position: 'absolute', right: WP3, bottom: WP3, paddingHorizontal: WP3, borderRadius: 6, backgroundColor: WHITE },
  dates: { flexDirection: 'row', gap: WP3 },
  date: { flex: 1 },
  note: { marginTop: WP2, marginBottom: WP3 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginVertical: WP2 },
});
