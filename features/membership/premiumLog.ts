import { postLogPremium } from '@/core/api/endpoints/logs';
import { sendRequest } from '@/core/api/sendRequest';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { paymentDispatcher } from '@/core/store/payment';
import { appStore } from '@/core/store/store';
import { viewerId } from '@/core/store/viewerId';

export const reportMissingSource = () =>
  ErrorReporter.notify(new Error("Untracked paymentSource (this warning doesn't cause app crash)"));

/**
 * Tells the service from which screen the member has opened the membership offer. Without `knownSource`, the name of the
 * screen comes from the Redux store.
 */
export function logPremium(knownSource = ''): void {
  const { paymentSource, idAds } = appStore.getState().payment;
  const source = knownSource || paymentSource;
  if (!source) {
    reportMissingSource();
    return;
  }
  appStore.dispatch(paymentDispatcher.paymentSourceSet(source));
  void sendRequest(postLogPremium, { id_user: viewerId(), previous_screen: source, id_ads: idAds });
}
