import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { reportChange } from '@/core/services/changes/ownChanges';
import { dispatchAsViewer } from '@/core/services/changes/viewerChanges';
import { helperDispatcher } from '@/core/store/helper';
import type { Id } from '@/core/util/read';

/**
 * Removes a project from all lists immediately, and then deletes it. If the service refuses or there is no response, the
 * project appears again, and an alert is shown.
 */
export async function deleteProject(id: Id, send: () => Promise<ApiResult>): Promise<void> {
  const dispatch = dispatchAsViewer();
  dispatch(helperDispatcher.pushDeletedCollabIds(id));
  const response = await send();
  if (isAccepted(response)) {
    reportChange({ kind: 'project', deletedId: id });
  } else {
    dispatch(helperDispatcher.restoreCollabId(id));
    alertMessage(null, response.message);
  }
}
