import { string } from 'yup';

import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import { FormSection } from '@/ui/kit/forms/FormSection';
import type { NavigatorProps } from '@/ui/kit/screen/screenProps';
import { CAPITALIZED_JOB_SOURCE } from '@/ui/widgets/pickers/pickSources';

import { ProfileEditor } from '../ProfileEditor';
import type { ProfileFormApi } from '../ProfileEditor';
import { FORM_VALIDATION } from '../profileFormMapper';
import { SuggestedNameField } from '../SuggestedNameField';

/**
 * The company isn't required here, because founders may not have one yet, and this form has no field to enter one. If the
 * member's profile already contains a company, the form sends it back unchanged.
 */
const VALIDATION = FORM_VALIDATION.omit(['profileProfessionCompany']).shape({
  profileProfessionTitle: string().required('Role'),
});

const Role = ({ formData, onChange }: ProfileFormApi) => (
  <FormSection title="ROLE">
    <SuggestedNameField
      source={CAPITALIZED_JOB_SOURCE}
      label="Role"
      example="Gitaris"
      value={formData.profileProfessionTitle}
      onChange={onChange('profileProfessionTitle')}
    />
    <InputTextLight
      bordered
      // The font is smaller while the field is empty. Otherwise, the long placeholder wouldn't fit on a narrow screen.
      size={formData.profileSocialMedia.website ? 'mini' : 'tiny'}
      returnKeyType="next"
      labelv2="Link Portofolio"
      placeholder="GitHub (Hacker) / Behance (Hipster) / LinkedIn (Hustler)"
      value={formData.profileSocialMedia.website}
      onChangeText={onChange('profileSocialMedia.website')}
    />
  </FormSection>
);

/** The profile form for members of the programme for startups. */
const StartUpProfileForm = (navigator: NavigatorProps) => (
  <ProfileEditor {...navigator} validation={VALIDATION} Profession={Role} />
);

export default StartUpProfileForm;
