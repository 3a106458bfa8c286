import { setClearBlueMessage } from '@/core/store/messagebar';
import { appStore } from '@/core/store/store';
import { isValidUrl } from '@/core/util/validators';
import type { FormRenderProps } from '@/ui/kit/forms/Form';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';

import type { CollaborationFormData } from './collaborationMappers';

/**
 * Returns true if the member has changed something, and all values are valid. The description may still be empty. The forms check
 * it themselves, because a new project has this field on the second page.
 */
export const canSubmit = ({ formData, isValid, isDirty }: FormRenderProps<CollaborationFormData>): boolean => {
  const { collaborationReference: reference } = formData;
  return isValid && isDirty && (!reference || isValidUrl(reference));
};

/**
 * Closes the form after its project was saved. If the member hasn't opened another screen in the meantime, opens the list of
 * their projects with a success message. With `review`, the app may also ask for a review.
 */
export function showSavedProject(
  { popToTop, navigateTo }: MemberOnlyScreenProps,
  message: string,
  { review }: { review: boolean },
): void {
  if (!popToTop()) return;
  appStore.dispatch(setClearBlueMessage(message));
  navigateTo('NotificationScreen', { defaultTab: 'activities', review }, 'push');
}
