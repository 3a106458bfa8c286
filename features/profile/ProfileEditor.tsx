import { Component } from 'react';
import type { ComponentType, ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import type { ObjectSchema } from 'yup';

import { getProfileDetail, postEditProfile } from '@/core/api/endpoints/profile';
import { mapResult } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { reportChange } from '@/core/services/changes/ownChanges';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { refreshMember } from '@/core/services/refreshMember';
import { RED_20, RED_GOOGLE, SHIP_GREY } from '@/core/util/colors';
import { objectMapper } from '@/core/util/objectMapper';
import { readId, readText } from '@/core/util/read';
import { WP1, WP4 } from '@/core/util/sizes';
import { titleCase } from '@/core/util/titleCase';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { SelectField } from '@/ui/kit/fields/SelectField';
import { Form } from '@/ui/kit/forms/Form';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormPage } from '@/ui/kit/forms/FormPage';
import { FormSection } from '@/ui/kit/forms/FormSection';
import { CIRCLED_BACK } from '@/ui/kit/headers/circledBack';
import { HeaderAction } from '@/ui/kit/headers/HeaderAction';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { LiveRegion } from '@/ui/kit/texts/LiveRegion';
import { Text } from '@/ui/kit/texts/Text';
import { GenreField } from '@/ui/widgets/pickers/GenreField';
import { CITY_SOURCE } from '@/ui/widgets/pickers/pickSources';
import { SelectDate } from '@/ui/widgets/pickers/SelectDate';
import { SelectionBar } from '@/ui/widgets/pickers/SelectionBar';
import { SelectModalV3 } from '@/ui/widgets/pickers/SelectModalV3';

import { MAPPER_FOR_API, formValuesOf } from './profileFormMapper';
import type { ProfileFormValues } from './profileFormMapper';
import { ProfilePictureField } from './ProfilePictureField';
import { SocialMediaFields } from './SocialMediaFields';

/** The props of a section of the form. Each section gets the values of the whole form and can change all of them. */
export type ProfileFormApi = Pick<FormRenderProps<ProfileFormValues>, 'formData' | 'onChange'>;

interface Props extends MemberOnlyScreenProps {
  validation: ObjectSchema<object>;
  /** The section for the member's profession. It is shown below the basic information. */
  Profession: ComponentType<ProfileFormApi>;
}

const MAX_NAME_LENGTH = 53;
const MAX_ABOUT_LENGTH = 160;
const GENDERS = [
  { key: 'male', text: 'Male' },
  { key: 'female', text: 'Female' },
] as const;

/**
 * The form for editing the member's own profile. `ProfileForm` and `StartUpProfileForm` use it, each with its own section
 * for the profession.
 */
class Editor extends Component<Props, { profile: LoadedRecord<ProfileFormValues> }> {
  _profile = createRecordLoader<ProfileFormValues>({
    onChange: (profile) => this.setState({ profile }),
    load: async () => {
      const { id_user } = this.props.userData;
      const response = await sendRequest(getProfileDetail, { id_user, show: 'all' });
      return mapResult(response, (member) => (member.id_user ? formValuesOf(member) : undefined));
    },
  });

  state = { profile: this._profile.loaded };

  componentDidMount() {
    void this._profile.load();
  }

  _postProfileUpdate = async ({ formData }: { formData: ProfileFormValues }) => {
    const {
      userData: { id_user },
      navigateBack,
    } = this.props;
    const changes = { id_user, ...objectMapper(formData, MAPPER_FOR_API) };
    if (!(await sendForm(this.props, postEditProfile, changes))) return;
    refreshMember();
    reportChange({ kind: 'profile' });
    navigateBack();
  };

  /**
   * Lists the required fields that are still empty. Many new members have skipped them in the registration, and couldn't see
   * otherwise why they can't save their profile. The name isn't listed. While the member replaces it, its field is empty for a
   * moment. The list would then appear and move the field.
   */
  _renderMissing({ profileName: _name, ...missing }: FormRenderProps<ProfileFormValues>['errors']) {
    const labels = Object.values(missing).reverse();
    return (
      <LiveRegion>
        {labels.length > 0 && (
          <Text centered size="xmini" color={RED_GOOGLE} style={styles.incomplete}>
            {`Lengkapi agar bisa disimpan: ${labels.join(', ')}`}
          </Text>
        )}
      </LiveRegion>
    );
  }

  _renderPicture({ formData, onChange }: ProfileFormApi, missing: ReactElement) {
    const _change = (uri: string, base64: string) => {
      onChange('profilePictureUri')(uri);
      onChange('profilePictureb64')(base64);
    };
    return (
      <FormSection>
        <ProfilePictureField uri={formData.profilePictureUri} onChange={_change} />
        {missing}
      </FormSection>
    );
  }

  _renderBasics({ formData, onChange }: ProfileFormApi) {
    const { profileName: name, profileCityName: city, profileAbout: about } = formData;
    return (
      <FormSection title="BASIC INFORMATION">
        <InputTextLight
          bordered
          size="mini"
          returnKeyType="next"
          labelv2="Nama"
          autoCapitalize="words"
          placeholder="Tuliskan nama band/panggung/pribadi"
          value={name}
          onChangeText={(text) => {
            // Some existing names are longer than the limit. So accept a text that is too long if it is shorter than before.
            if (text.length <= MAX_NAME_LENGTH || text.length < name.length) onChange('profileName')(text);
          }}
        />
        <SelectModalV3
          asObject
          triggerComponent={<SelectField labelv2="Kota/Lokasi" value={city} placeholder="Pilih Kota/Lokasi" />}
          header="Kota/Lokasi"
          placeholder="Coba cari Kota"
          {...CITY_SOURCE}
          reformatFromApi={titleCase}
          createNew={false}
          refreshOnSelect
          onChange={(pick) => {
            if (typeof pick === 'string') return;
            onChange('profileCityName')(readText(pick.city_name));
            onChange('profileCityId')(readId(pick.id_city));
          }}
        />
        <InputTextLight
          bordered
          multiline
          maxLengthFocus
          size="mini"
          maxLine={5}
          labelv2="Bio"
          placeholder="Tuliskan deskripsi singkat tentang dirimu"
          maxLength={MAX_ABOUT_LENGTH}
          value={about}
          onChangeText={onChange('profileAbout')}
        />
      </FormSection>
    );
  }

  _renderPrivate({ formData, onChange }: ProfileFormApi) {
    const { profileGender: gender, profileBirthDate: date = '' } = formData;
    return (
      <FormSection isLast title="PRIVATE INFORMATION">
        <Text size="xmini" weight={400} color={SHIP_GREY}>
          Gender
        </Text>
        <SelectionBar options={GENDERS} selectedValue={gender} onPress={onChange('profileGender')} style={styles.gender} />
        <SelectDate
          label="Tanggal Lahir"
          maximumDate={new Date()}
          value={date}
          inputStyle={!date && styles.missing}
          onChangeDate={(next) => {
            // `SelectDate` also calls this function with its initial value. Without this check, the form would count as
            // changed.
            if (next !== date) onChange('profileBirthDate')(next);
          }}
        />
      </FormSection>
    );
  }

  _renderForm = (profile: ProfileFormValues) => {
    const { validation, Profession, isLoading, navigateBack } = this.props;
    return (
      <Form<ProfileFormValues> initialValue={profile} validation={validation} onSubmit={this._postProfileUpdate}>
        {({ isValid, isDirty, errors, onSubmit, ...form }) => (
          <FormPage
            isSectioned
            title="Edit Profile"
            back={CIRCLED_BACK}
            isLoading={isLoading}
            action={{ text: 'Simpan', isEnabled: isValid && isDirty, onPress: onSubmit }}
            leave={{ when: isDirty, onLeave: navigateBack }}
          >
            {this._renderPicture(form, this._renderMissing(errors))}
            {this._renderBasics(form)}
            <Profession {...form} />
            <FormSection title="INTEREST">
              <GenreField genres={form.formData.profileInterests} onChange={form.onChange('profileInterests')} />
            </FormSection>
            <FormSection title="CONTACT & SOCIAL MEDIA">
              <SocialMediaFields {...form} />
            </FormSection>
            {this._renderPrivate(form)}
          </FormPage>
        )}
      </Form>
    );
  };

  _renderFrame = (content: ReactElement) => (
    <Container
      renderHeader={() => (
        <HeaderNormal
          centered
          shadow
          text="Edit Profile"
          {...CIRCLED_BACK}
          iconLeftOnPress={this.props.navigateBack}
          rightComponent={<HeaderAction text="Simpan" isEnabled={false} />}
        />
      )}
    >
      {content}
    </Container>
  );

  render() {
    return (
      <LoadedView {...this.state.profile} onRetry={this._profile.load} renderFrame={this._renderFrame}>
        {this._renderForm}
      </LoadedView>
    );
  }
}

export const ProfileEditor = memberOnlyScreen(Editor);

const styles = StyleSheet.create({
  gender: { marginTop: WP1, marginBottom: WP4 },
  missing: { borderColor: RED_20 },
  incomplete: { marginBottom: WP4 },
});
