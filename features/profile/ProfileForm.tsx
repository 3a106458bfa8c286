import { FormSection } from '@/ui/kit/forms/FormSection';
import type { NavigatorProps } from '@/ui/kit/screen/screenProps';
import { COMPANY_SOURCE, CAPITALIZED_JOB_SOURCE } from '@/ui/widgets/pickers/pickSources';

import { ProfileEditor } from './ProfileEditor';
import type { ProfileFormApi } from './ProfileEditor';
import { FORM_VALIDATION } from './profileFormMapper';
import { SuggestedNameField } from './SuggestedNameField';

const Profession = ({ formData, onChange }: ProfileFormApi) => (
  <FormSection title="PRIMARY PROFESSION">
    <SuggestedNameField
      source={CAPITALIZED_JOB_SOURCE}
      label="Profesi"
      example="Gitaris"
      value={formData.profileProfessionTitle}
      onChange={onChange('profileProfessionTitle')}
    />
    <SuggestedNameField
      source={COMPANY_SOURCE}
      label="Band / Group / Team / Solo"
      example="Senja Berisik"
      value={formData.profileProfessionCompany}
      onChange={onChange('profileProfessionCompany')}
    />
  </FormSection>
);

/** The form for a musician's profile. */
const ProfileForm = (navigator: NavigatorProps) => (
  <ProfileEditor {...navigator} validation={FORM_VALIDATION} Profession={Profession} />
);

export default ProfileForm;
