import { getCurrentSDKVersion } from '@/core/api/endpoints/settings';
import { HttpError } from '@/core/api/clientHttp';
import { NETWORK_BUSY } from '@/core/store/setting';
import { appStore } from '@/core/store/store';

/** Seconds between one question and the next; the last one stays. */
const PAUSES = [5, 10, 20, 30] as const;

const isBusy = () => appStore.getState().setting.network === NETWORK_BUSY;

/** Any answer will do, a refusal as well. */
const answers = (): Promise<boolean> =>
  getCurrentSDKVersion({}).then(
    () => true,
    (failure: unknown) => failure instanceof HttpError && failure.response !== undefined,
  );

/**
 * While the service counts as busy, asks it now and then whether it is back: the phone itself may have been connected
 * all the time, so no other report would end this.
 */
export function awaitReturnOfService(onReturn: () => void): void {
  let isAsking = false;

  const ask = (turn: number) => {
    const pause = PAUSES[Math.min(turn, PAUSES.length - 1)] ?? 0;
    setTimeout(async () => {
      if (isBusy() && (await answers()) && isBusy()) onReturn();
      isAsking = isBusy();
      if (isAsking) ask(turn + 1);
    }, pause * 1000);
  };

  appStore.subscribe(() => {
    if (isAsking || !isBusy()) return;
    isAsking = true;
    ask(0);
  });
}
