import type { Endpoint } from '@/core/api/endpoint';
import { reportChange } from '@/core/services/changes/ownChanges';
import { refreshMember } from '@/core/services/refreshMember';
import { setAddProfile } from '@/core/services/reviewHelper';
import { setClearBlueMessage } from '@/core/store/messagebar';
import { appStore } from '@/core/store/store';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';

interface Options {
  /** The text of the confirmation message. */
  message?: string;
  /** If true, the profile screen may ask for a review in the app store after the work was saved. */
  mayAskForReview?: boolean;
}

/**
 * Sends a request that adds, edits or deletes a work. If the service accepts it, shows the confirmation and navigates back.
 *
 * The member can close the form before the response arrives. The confirmation then still appears, and the previous screen is
 * still reloaded. But the app doesn't navigate back a second time.
 */
export async function saveWork<P, R>(
  screen: Pick<MemberOnlyScreenProps, 'setLoading' | 'navigateBack'>,
  endpoint: Endpoint<P, R>,
  parameters: P | (() => Promise<P>),
  { message, mayAskForReview }: Options = {},
): Promise<void> {
  if (!(await sendForm(screen, endpoint, parameters, { canLeave: true }))) return;
  refreshMember();
  if (message) appStore.dispatch(setClearBlueMessage(message));
  if (mayAskForReview) await setAddProfile();
  reportChange({ kind: 'work' });
  screen.navigateBack();
}
