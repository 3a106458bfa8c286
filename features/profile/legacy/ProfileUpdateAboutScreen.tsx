import { postProfileUpdateAbout } from '@/core/api/endpoints/profile';
import { alertIncomplete } from '@/core/services/alerts/alertIncomplete';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';

import { CROSS, legacyEditor } from './legacyEditor';

export default legacyEditor({
  title: 'About Me',
  back: CROSS,
  endpoint: postProfileUpdateAbout,
  valuesOf: ({ about_me = '' }) => ({ aboutMe: about_me }),
  bodyOf: ({ aboutMe: about_me }, { id_user }) => {
    if (about_me) return { about_me, id_user };
    alertIncomplete();
    return undefined;
  },
  renderFields: ({ formData, onChange }) => (
    <InputTextLight
      autoFocus
      multiline
      lineHeight={10}
      placeholder="Write yours..."
      value={formData.aboutMe}
      onChangeText={onChange('aboutMe')}
    />
  ),
});
