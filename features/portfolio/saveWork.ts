import type { Endpoint } from '@/core/api/endpoint';
import type { ApiResult } from '@/core/api/envelope';
import { refreshMember } from '@/core/services/refreshMember';
import { setAddProfile } from '@/core/services/reviewHelper';
import { setClearBlueMessage } from '@/core/store/messagebar';
import { appStore } from '@/core/store/store';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';

interface Saved {
  /** Of the work, for whoever has left its form when it fails. */
  name?: string;
  /** For the confirmation bar. */
  message?: string;
  /** Something new for the portfolio, after which the app may ask for a review. */
  isAddition?: boolean;
  /** Loads the opener's list anew. */
  refresh?: () => unknown;
  onFailure?: (response: ApiResult, title: string | null) => void;
}

/**
 * The one way in which a form of the portfolio is sent. Whoever leaves it meanwhile still gets the confirmation and a fresh
 * list, but isn't led back a second time.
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
