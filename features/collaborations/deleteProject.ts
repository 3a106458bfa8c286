import { postDeleteAds } from '@/core/api/endpoints/listings';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { reportChange } from '@/core/services/changes/ownChanges';
import { helperDispatcher } from '@/core/store/helper';
import { appStore } from '@/core/store/store';
import type { Id } from '@/core/util/read';

/**
 * Removes a project from all lists immediately, and then deletes it. If the service refuses or there is no response, the
 * project appears again, and an alert is shown.
 */
export async function deleteProject(id_ads: Id, id_user: Id): Promise<void> {
  appStore.dispatch(helperDispatcher.pushDeletedCollabIds(id_ads));
  const response = await sendRequest(postDeleteAds, { id_ads, id_user });
  if (isAccepted(response)) {
    reportChange({ kind: 'project', deletedId: id_ads });
  } else {
    appStore.dispatch(helperDispatcher.restoreCollabId(id_ads));
    alertMessage(null, response.message);
  }
}
