import { getProfileDetail } from '@/core/api/endpoints/memberRecord';
import { outcomeOf } from '@/core/api/envelope';
import { onRefusal } from '@/core/api/refusals';
import { ErrorReporter } from '@/core/platform/errorReporter';
import type { RequestError, RequestFailure } from '@/core/platform/errorReporter';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';

import { NavigationService } from './navigationService';
import { switchMember } from './switchMember';

const USER_NOT_FOUND = 'User not found';

let isChecking = false;

/**
 * Signs the member out if their account no longer exists. The refused request may have been about another member, such as
 * the author of a post. So this function loads the signed-in member's own record to find out.
 */
async function signOutIfDeleted(): Promise<void> {
  const { id_user: id } = appStore.getState().auth.user;
  if (!id || isChecking) return;
  isChecking = true;
  try {
    const { data } = await getProfileDetail({ id_user: id, show: 'all' });
    const isDeleted = outcomeOf(data) === 'refused' && data.message === USER_NOT_FOUND;
    if (!isDeleted || viewerId() !== id) return;
    await switchMember();
    NavigationService.resetToSignIn();
  } catch (failure) {
    ErrorReporter.notify(failure);
  } finally {
    isChecking = false;
  }
}

function handleRefusal(refusal: RequestFailure, isExpected: boolean): void {
  const error: RequestError = Object.assign(new Error(JSON.stringify(refusal)), { info: refusal });
  if (!isExpected) ErrorReporter.notify(error);
  if (refusal.message === USER_NOT_FOUND) void signOutIfDeleted();
}

/**
 * Listens for requests that the service refuses. Sends an error report if the refusal is unexpected. Signs the member out if
 * their account no longer exists. Returns a function that removes the listener.
 */
export const watchRefusals = (): (() => void) => onRefusal(handleRefusal);
