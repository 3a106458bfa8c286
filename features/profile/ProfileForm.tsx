import { getCompany, getJob } from '@/core/api/endpoints/pickLists';
import type { NavigatorProps } from '@/ui/kit/enhancedNavigation';
import { FormSection } from '@/ui/kit/FormSection';

import { ProfileEditor } from './ProfileEditor';
import type { ProfileEntries } from './ProfileEditor';
import { FORM_VALIDATION } from './profileFormMapper';
import { SuggestedNameField } from './SuggestedNameField';

const Profession = ({ formData, onChange }: ProfileEntries) => (
  <FormSection title="PRIMARY PROFESSION">
    <SuggestedNameField
      label="Profesi"
      example="Gitaris"
      suggestion={getJob}
      name="job_title"
      value={formData.profileProfessionTitle}
      onChange={onChange('profileProfessionTitle')}
    />
    <SuggestedNameField
      label="Band / Group / Team / Solo"
      example="Senja Berisik"
      suggestion={getCompany}
      name="company_name"
      value={formData.profileProfessionCompany}
      onChange={onChange('profileProfessionCompany')}
    />
  </FormSection>
);

/** The profile of a musician. */
const ProfileForm = (navigator: NavigatorProps) => (
  <ProfileEditor {...navigator} validation={FORM_VALIDATION} Profession={Profession} />
);

export default ProfileForm;
