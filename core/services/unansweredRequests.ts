import { HttpError } from '@/core/api/clientHttp';
import { onNoResponse } from '@/core/api/dispatcher';
import { getCurrentSDKVersion } from '@/core/api/endpoints/settings';
import { NETWORK_BUSY, NETWORK_OFFLINE, NETWORK_ONLINE, settingDispatcher } from '@/core/store/setting';
import { appStore } from '@/core/store/store';
import { sendRetrySignal } from '@/core/util/retrySignal';

/** Seconds before each question; the last one repeats. */
const POLL_DELAYS_S = [5, 10, 20, 30] as const;

let isPolling = false;

const isBusy = (): boolean => appStore.getState().setting.network === NETWORK_BUSY;

function schedulePoll(attempt: number): void {
  const seconds = POLL_DELAYS_S[Math.min(attempt, POLL_DELAYS_S.length - 1)] ?? 30;
  setTimeout(async () => {
    if (isBusy()) {
      const hasAnswered = await getCurrentSDKVersion({}).then(
        () => true,
        // An answer that tells of an error is one too: the service is back within reach.
        (error: unknown) => error instanceof HttpError && error.response !== undefined,
      );
      // Meanwhile the phone itself may have gone offline; then this answer is an old one.
      if (hasAnswered && isBusy()) {
        appStore.dispatch(settingDispatcher.setNetwork(NETWORK_ONLINE));
        sendRetrySignal(false);
      }
    }
    if (isBusy()) schedulePoll(attempt + 1);
    else isPolling = false;
  }, seconds * 1000);
}

function showBusy(): void {
  // A phone without a connection says so itself, and takes it back itself.
  if (appStore.getState().setting.network === NETWORK_OFFLINE) return;
  appStore.dispatch(settingDispatcher.setNetwork(NETWORK_BUSY));
  if (isPolling) return;
  isPolling = true;
  schedulePoll(0);
}

/**
 * Shows on every screen that the service is busy, and looks for it until it answers again. Without this the busy screens
 * would stay until the phone's own connection changes, which it doesn't when only the service was away. `sendRequest` and
 * `sendForm` never make them busy.
 */
export const watchUnansweredRequests = (): (() => void) => onNoResponse(showBusy);
