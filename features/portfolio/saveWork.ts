import type { Endpoint } from '@/core/api/endpoint';
import type { ApiResult } from '@/core/api/envelope';
import { refreshMember } from '@/core/services/refreshMember';
import { setAddProfile } from '@/core/services/reviewHelper';
import { setClearBlueMessage } from '@/core/store/messagebar';
import { appStore } from '@/core/store/store';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';

interface Saved {
  /** The title of the work. An error message names it if the member has already left the form. */
  name?: string;
  /** The text of the confirmation message. */
  message?: string;
  /** If true, the profile may later ask for an app review. This is also set for an edited artwork. */
  isAddition?: boolean;
  /** Reloads the list on the previous screen. */
  refresh?: () => unknown;
  onFailure?: (response: ApiResult, title: string | null) => void;
}

/**
 * Sends a form of the portfolio, shows the confirmation and navigates back.
 *
 * If the member has already left the form, the confirmation still appears and the list is still reloaded. But the app
 * doesn't navigate back a second time.
 */
export async function saveWork<P, R>(
  screen: Pick<MemberScreenProps, 'setLoading' | 'isUnfocused' | 'navigateBack'>,
  endpoint: Endpoint<P, R>,
  parameters: P | (() => Promise<P>),
  { name, message, isAddition, refresh, onFailure }: Saved,
): Promise<void> {
  const response = await sendForm(screen, endpoint, parameters, { name, onFailure });
  if (!response) return;
  refreshMember();
  if (message) appStore.dispatch(setClearBlueMessage(message));
  if (isAddition) await setAddProfile();
  refresh?.();
  screen.navigateBack();
}
