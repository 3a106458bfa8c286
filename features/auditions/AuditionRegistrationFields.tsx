import { StyleSheet, View } from 'react-native';
import { array, object, string } from 'yup';

import type { AdRecord } from '@/core/api/records/adRecord';
import type { Journey } from '@/core/api/records/journey';
import { jobDispatcher } from '@/core/store/auditionRegistration';
import { appStore } from '@/core/store/store';
import { GREY_DISABLE, WHITE } from '@/core/util/colors';
import { WP4 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import { FormSection } from '@/ui/kit/forms/FormSection';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { workId } from './PortfolioWork';
import { RegisteredAudition } from './RegisteredAudition';
import { WorksField } from './WorksField';

export interface RegistrationForm {
  bandName: string;
  phoneNumber: string;
  social_media: readonly string[];
  works: readonly Journey[];
}

interface Props {
  ads: AdRecord;
  form: FormRenderProps<RegistrationForm>;
  navigateTo: NavigateTo;
}

export const REGISTRATION_VALIDATION = object({
  bandName: string().trim().required(),
  phoneNumber: string().trim().required(),
  works: array().min(1),
  social_media: array().test((links) => Boolean(links?.some(Boolean))),
});

/** Returns the values of the member's earlier registration for this audition, or empty values. */
export function toFormValues({ user_submission: registration }: AdRecord): RegistrationForm {
  return {
    bandName: registration?.band_name ?? '',
    phoneNumber: registration?.phone ?? '',
    social_media: registration?.social_media.length ? registration.social_media : [''],
    works: registration?.journey ?? [],
  };
}

/** The audition, and the fields for registering for it. */
export function AuditionRegistrationFields({ ads, form, navigateTo }: Props) {
  const { formData, onChange } = form;
  const { social_media: links, works } = formData;
  const importWorks = () => {
    // Save the chosen works in the Redux store. The picker reads them from there, and marks them as selected.
    appStore.dispatch(jobDispatcher.jobRegistrationSave(formData));
    const route = ads.additional_data.submission_type === 'song' ? 'SelectWorks' : 'SelectVisual';
    navigateTo(route, { onChange: onChange('works') });
  };
  return (
    <View style={styles.fields}>
      <RegisteredAudition ads={ads} />
      <FormSection title="PROFIL">
        <InputTextLight
          bordered
          size="mini"
          labelv2="Nama"
          autoCapitalize="words"
          placeholder="Tuliskan nama band/panggung/pribadi"
          value={formData.bandName}
          onChangeText={onChange('bandName')}
        />
        <InputTextLight
          bordered
          size="mini"
          keyboardType="numeric"
          labelv2="No. HP"
          subLabel="(Whatsapp)"
          placeholder="Tuliskan nomor Whatsapp"
          value={formData.phoneNumber}
          onChangeText={onChange('phoneNumber')}
        />
      </FormSection>
      <FormSection title="PORTFOLIO">
        <WorksField
          type={ads.additional_data.submission_type}
          works={works}
          onImport={importWorks}
          onDelete={(work) => onChange('works')(works.filter((one) => workId(one) !== workId(work)))}
        />
      </FormSection>
      <FormSection
        isLast
        title="SOCIAL MEDIA"
        info={
          <Text size="mini" color={GREY_DISABLE}>
            (Instagram, Twitter, dll)
          </Text>
        }
      >
        {links.map((link, index) => (
          <InputTextLight
            key={index}
            bordered
            size="mini"
            keyboardType="url"
            autoCapitalize="none"
            labelv2={`Social Media #${index + 1}`}
            placeholder="Link Social Media"
            value={link}
            onChangeText={onChange('social_media', true, index)}
          />
        ))}
        <IconTextLink text="Tambahkan link" icon="plus" onPress={() => onChange('social_media')([...links, ''])} />
      </FormSection>
    </View>
  );
}

const styles = StyleSheet.create({ fields: { paddingBottom: WP4, backgroundColor: WHITE } });
