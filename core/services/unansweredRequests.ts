import { HttpError } from '@/core/api/clientHttp';
import { onSilence } from '@/core/api/dispatcher';
import { getCurrentSDKVersion } from '@/core/api/endpoints/settings';
import { NETWORK_BUSY, NETWORK_OFFLINE, NETWORK_ONLINE, settingDispatcher } from '@/core/store/setting';
import { appStore } from '@/core/store/store';
import { giveSecondTry } from '@/core/util/SecondTry';

/** Seconds before each question; the last one repeats. */
const WAITS = [5, 10, 20, 30] as const;

let isAsking = false;

const isBusy = (): boolean => appStore.getState().setting.network === NETWORK_BUSY;

function askLater(turn: number): void {
  const seconds = WAITS[Math.min(turn, WAITS.length - 1)] ?? 30;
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
        giveSecondTry(false);
      }
    }
    if (isBusy()) askLater(turn + 1);
    else isAsking = false;
  }, seconds * 1000);
}

function showBusy(): void {
  // A phone without a connection says so itself, and takes it back itself.
  if (appStore.getState().setting.network === NETWORK_OFFLINE) return;
  appStore.dispatch(settingDispatcher.setNetwork(NETWORK_BUSY));
  if (isAsking) return;
  isAsking = true;
  askLater(0);
}

/**
 * Shows on every screen that the service is busy, and looks for it until it answers again. Without this the busy screens
 * would stay until the phone's own connection changes, which it doesn't when only the service was away. `ask` and
 * `sendForm` never make them busy.
 */
export const watchSilence = (): (() => void) => onSilence(showBusy);
