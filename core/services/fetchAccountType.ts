import { getSubscriptionDetail } from '@/core/api/endpoints/membership';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import type { Id } from '@/core/util/read';

/**
 * Loads the name of a member's subscription package: "free", "basic", "pro" or "maestro". Resolves with `undefined` if the
 * request has failed.
 */
export async function fetchAccountType(id_user: Id): Promise<string | undefined> {
  const response = await sendRequest(getSubscriptionDetail, { id_user });
  return isAccepted(response) ? response.result.package_type : undefined;
}
