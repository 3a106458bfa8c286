import { getCreatedProject } from '@/core/api/endpoints/collaborations';
import { postDeleteAds } from '@/core/api/endpoints/listings';
import { isAccepted, mapResult } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { idempotentDelete } from '@/core/services/changes/idempotentDelete';
import { reportChange } from '@/core/services/changes/ownChanges';
import { dispatchAsViewer } from '@/core/services/changes/viewerChanges';
import { findRecord } from '@/core/services/loading/findRecord';
import { helperDispatcher } from '@/core/store/helper';
import type { Id } from '@/core/util/read';

const removeProject = idempotentDelete(postDeleteAds, ({ id_ads, id_user }) =>
  findRecord(id_ads, {
    load: async () => mapResult(await sendRequest(getCreatedProject, { id_user }), ({ collaboration }) => collaboration),
    keyExtractor: (project) => project.id_ads,
  }),
);

/**
 * Removes a project from all lists immediately, and then deletes it. If the service refuses or there is no response, the
 * project appears again, and an alert is shown.
 */
export async function deleteProject(id_ads: Id, id_user: Id): Promise<void> {
  const dispatch = dispatchAsViewer();
  dispatch(helperDispatcher.pushDeletedCollabIds(id_ads));
  const response = await sendRequest(removeProject, { id_ads, id_user });
  if (isAccepted(response)) {
    reportChange({ kind: 'project', deletedId: id_ads });
  } else {
    dispatch(helperDispatcher.restoreCollabId(id_ads));
    alertMessage(null, response.message);
  }
}
