import { StyleSheet, View } from 'react-native';

import { postProfileUpdate } from '@/core/api/endpoints/profile';
import { readMemberLocation } from '@/core/api/records/userRecord';
import type { Job, MemberLocation, SocialMedia, UserRecord } from '@/core/api/records/userRecord';
import { dismissKeyboard } from '@/core/platform/keyboard';
import { WP3, WP30, WP4 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { CheckboxRow } from '@/ui/kit/fields/CheckboxRow';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { SelectField } from '@/ui/kit/fields/SelectField';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormSection } from '@/ui/kit/forms/FormSection';
import { PhotoInput } from '@/ui/widgets/photo/PhotoInput';
import { FurtherJobs } from '@/ui/widgets/pickers/FurtherJobs';
import { InputModal } from '@/ui/widgets/pickers/InputModal';
import { JobFields } from '@/ui/widgets/pickers/JobFields';
import { CITY_SOURCE } from '@/ui/widgets/pickers/pickSources';
import { StepButton } from '@/ui/widgets/StepButton';

import { legacyEditor } from './legacyEditor';
import { SocialMediaInput } from './SocialMediaInput';

interface ProfileUpdateValues {
  fullName: string;
  city: MemberLocation | null;
  about_me: string;
  headline: Job;
  otherJobs: readonly Job[];
  social_media: SocialMedia;
  isGenderShown: boolean;
  /** The new profile picture as Base64 text. An empty string keeps the current picture. */
  photoProfile: string;
  /** The new banner as Base64 text. An empty string keeps the current banner. */
  coverImage: string;
}

type FormApi = Pick<FormRenderProps<ProfileUpdateValues>, 'formData' | 'onChange'>;

const MAX_ABOUT_LENGTH = 160;
const NO_SITES: SocialMedia = { instagram: '', twitter: '', youtube: '', facebook: '', website: '' };
const SITES = [
  { name: 'instagram', icon: 'instagram', placeholder: 'https://www.instagram.com' },
  { name: 'twitter', icon: 'twitter', placeholder: 'https://www.twitter.com' },
  { name: 'youtube', icon: 'youtube', placeholder: 'https://www.youtube.com' },
  { name: 'facebook', icon: 'facebook', placeholder: 'https://www.facebook.com' },
  { name: 'website', icon: 'web', placeholder: 'https://www.example.com' },
] as const;

const doNothing = () => undefined;

const valuesOf = (member: UserRecord): ProfileUpdateValues => ({
  fullName: member.full_name ?? '',
  city: member.location ?? null,
  about_me: member.about_me ?? '',
  headline: { job_title: member.job_title ?? '', company_name: member.company ?? '' },
  otherJobs: member.job ?? [],
  social_media: { ...NO_SITES, ...member.social_media },
  isGenderShown: member.private_gender === 0,
  photoProfile: '',
  coverImage: '',
});

const bodyOf = (values: ProfileUpdateValues, { id_user, gender = '', location }: UserRecord) => {
  const { fullName, city, about_me, headline, otherJobs, social_media, isGenderShown, photoProfile, coverImage } = values;
  return {
    id_user,
    full_name: fullName,
    ...headline,
    another_job_title: otherJobs.map(({ job_title: title }) => title),
    another_company_name: otherJobs.map(({ company_name: name }) => name),
    id_city: city?.id_city || location?.id_city || null,
    id_country: city?.id_country || location?.id_country || null,
    ...(photoProfile && { profile_picture: photoProfile, profile_name: 'profile.jpg' }),
    ...(coverImage && { cover_image: coverImage }),
    social_media,
    // The service uses 0 for "shown" and 1 for "private".
    private_gender: isGenderShown ? 0 : 1,
    about_me,
    gender,
  };
};

const renderPictures = ({ formData: { photoProfile: photo, coverImage: cover }, onChange }: FormApi, member: UserRecord) => (
  <FormSection>
    <View style={styles.pictures}>
      <View style={styles.photo}>
        <PhotoInput
          rounded
          label="Profile Picture"
          image={photo || member.profile_picture}
          base64={photo !== ''}
          onChange={onChange('photoProfile')}
        />
      </View>
      <View style={styles.cover}>
        <PhotoInput
          label="Page Banner"
          aspectRatio={[3, 1]}
          imageAspectRatio={2}
          image={cover || member.cover_image}
          base64={cover !== ''}
          onChange={onChange('coverImage')}
        />
      </View>
    </View>
  </FormSection>
);

const renderBasics = ({ formData: { fullName, city, about_me }, onChange }: FormApi) => (
  <FormSection>
    <InputTextLight bordered size="mini" labelv2="Name" value={fullName} onChangeText={onChange('fullName')} />
    <InputModal
      asObject
      triggerComponent={<SelectField labelv2="City" value={city?.city_name ?? ''} />}
      header="Select City"
      placeholder="Search city here..."
      {...CITY_SOURCE}
      createNew={false}
      selected={city?.city_name ?? ''}
      onChange={(pick) => onChange('city')(readMemberLocation(pick))}
    />
    <InputTextLight
      bordered
      multiline
      size="mini"
      labelv2="About Me"
      maxLength={MAX_ABOUT_LENGTH}
      value={about_me}
      onChangeText={onChange('about_me')}
    />
  </FormSection>
);

const renderJobs = ({ formData: { headline, otherJobs }, onChange }: FormApi) => (
  <>
    <FormSection title="Headline Job">
      <JobFields value={headline} onChange={onChange('headline')} />
    </FormSection>
    <FormSection title="Another Job">
      <FurtherJobs
        title={{ label: 'Another Job title' }}
        company={{ label: 'Another Company' }}
        jobs={otherJobs}
        onChange={onChange('otherJobs')}
      />
      <IconTextLink
        text="Add another job"
        icon="plus-circle-outline"
        onPress={() => onChange('otherJobs')([...otherJobs, headline])}
      />
    </FormSection>
  </>
);

/** An older form for the whole profile. Unlike `ProfileEditor`, it also contains the banner and additional jobs. */
export default legacyEditor({
  title: 'Edit Profile',
  isSectioned: true,
  savesUntouched: true,
  endpoint: postProfileUpdate,
  valuesOf,
  bodyOf,
  renderFields: (form, member) => {
    const { formData, onChange, onSubmit } = form;
    return (
      <>
        {renderPictures(form, member)}
        {renderBasics(form)}
        {renderJobs(form)}
        <FormSection title="Social Media">
          {SITES.map(({ name, ...site }) => (
            <SocialMediaInput
              key={name}
              {...site}
              value={formData.social_media[name]}
              onChange={onChange(`social_media.${name}`)}
            />
          ))}
        </FormSection>
        <FormSection isLast title="Private Information">
          <View style={styles.shown}>
            <CheckboxRow
              title="Show on profile"
              checked={formData.isGenderShown}
              onPress={() => onChange('isGenderShown')(!formData.isGenderShown)}
            />
          </View>
          <InputTextLight
            bordered
            disabled
            editable={false}
            size="mini"
            labelv2="Email"
            value={member.email}
            onChangeText={doNothing}
          />
        </FormSection>
        <StepButton
          text="SAVE"
          onPress={() => {
            dismissKeyboard();
            onSubmit();
          }}
        />
      </>
    );
  },
});

const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', gap: WP4, marginBottom: WP4 },
  photo: { width: WP30 },
  cover: { flex: 1 },
  shown: { alignItems: 'flex-end', marginBottom: WP3 },
});
