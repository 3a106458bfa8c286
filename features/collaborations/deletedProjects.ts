import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { dispatchAsViewer } from '@/core/services/viewerChanges';
import { helperDispatcher } from '@/core/store/helper';
import type { Id } from '@/core/util/read';
import { subscribe } from '@/core/util/subscribe';

type Listener = (id: Id) => void;
const listeners = new Set<Listener>();

/** Tells of every collaboration that the service has deleted. Gives the function that takes the listener away. */
export const onProjectDeleted = (listener: Listener): (() => void) => subscribe(listeners, listener);

/** Takes the project off every list at once; when the service refuses it comes back, and the member is told. */
export async function deleteProject(id: Id, send: () => Promise<ApiResult>): Promise<void> {
  const dispatch = dispatchAsViewer();
  dispatch(helperDispatcher.pushDeletedCollabIds(id));
  const response = await send();
  if (isAccepted(response)) {
    listeners.forEach((listener) => listener(id));
  } else {
    dispatch(helperDispatcher.restoreCollabId(id));
    alertMessage(null, response.message);
  }
}
