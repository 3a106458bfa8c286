import { postLogPremium } from '@/core/api/endpoints/logs';
import { sendRequest } from '@/core/api/sendRequest';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { paymentDispatcher } from '@/core/store/payment';
import { appStore } from '@/core/store/store';
import type { Id } from '@/core/util/read';

export const reportUntracked = () =>
  ErrorReporter.notify(new Error("Untracked paymentSource (this warning doesn't cause app crash)"));

/**
 * Sends the service the name of the screen that led the member to the membership offer: `given`, or else the source in the
 * Redux store.
 */
export function logPremium(idUser: Id | undefined, given = ''): void {
  const { paymentSource, idAds } = appStore.getState().payment;
  const source = given || paymentSource;
  if (!source) {
    reportUntracked();
    return;
  }
  appStore.dispatch(paymentDispatcher.paymentSourceSet(source));
  void sendRequest(postLogPremium, { id_user: idUser, previous_screen: source, id_ads: idAds });
}
