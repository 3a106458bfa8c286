import { HttpError } from '@/core/api/clientHttp';
import { onNoResponse } from '@/core/api/dispatcher';
import { getCurrentSDKVersion } from '@/core/api/endpoints/settings';
import { NETWORK_BUSY, NETWORK_OFFLINE, NETWORK_ONLINE, settingDispatcher } from '@/core/store/setting';
import { appStore } from '@/core/store/store';
import { sendRetrySignal } from '@/core/util/retrySignal';

/** The delay before each check whether the service responds again. The last delay is used for all further checks. */
const POLL_DELAYS_S = [5, 10, 20, 30] as const;

let isPolling = false;

const isBusy = (): boolean => appStore.getState().setting.network === NETWORK_BUSY;

function schedulePoll(attempt: number): void {
  const seconds = POLL_DELAYS_S[Math.min(attempt, POLL_DELAYS_S.length - 1)] ?? 30;
  setTimeout(async () => {
    if (isBusy()) {
      const hasResponded = await getCurrentSDKVersion({}).then(
        () => true,
        // An HTTP error is a response, too. It shows that the service can be reached again.
        (error: unknown) => error instanceof HttpError && error.response !== undefined,
      );
      // Ignore the response if the phone itself has gone offline in the meantime.
      if (hasResponded && isBusy()) {
        appStore.dispatch(settingDispatcher.setNetwork(NETWORK_ONLINE));
        sendRetrySignal(false);
      }
    }
    if (isBusy()) schedulePoll(attempt + 1);
    else isPolling = false;
  }, seconds * 1000);
}

function showBusy(): void {
  // If the phone is offline, do nothing, because the app already shows this until the phone is online again.
  if (appStore.getState().setting.network === NETWORK_OFFLINE) return;
  appStore.dispatch(settingDispatcher.setNetwork(NETWORK_BUSY));
  if (isPolling) return;
  isPolling = true;
  schedulePoll(0);
}

/**
 * If a request gets no response and its screen doesn't handle this, shows an error message on every screen. At present, all
 * screens handle it, so the message never appears. While it is shown, the app checks the service regularly, and hides the
 * message as soon as there is a response. Returns a function that removes the listener.
 */
export const watchUnansweredRequests = (): (() => void) => onNoResponse(showBusy);
