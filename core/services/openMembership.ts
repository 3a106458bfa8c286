import { paymentDispatcher } from '@/core/store/payment';
import { appStore } from '@/core/store/store';
import type { Id } from '@/core/util/read';

/** The place in the app where a purchase starts. The service uses these names for its statistics. */
type PaymentSource =
  | 'timeline'
  | 'profile'
  | 'submission'
  | 'Submission Detail'
  | 'collaboration'
  | 'song_file_upload'
  | 'uploadfile'
  | 'velumo_edu'
  | 'velumo_play'
  | 'artist_showcase'
  | 'Popup Maestro'
  | 'Velumo Learn Popup'
  | 'Song Popup'
  | 'Lucky Tovo';

/** Stores where a purchase has started. Only call this for purchases that skip `openMembership`, which also stores it. */
export function rememberSource(source: PaymentSource): void {
  appStore.dispatch(paymentDispatcher.paymentSourceSet(source));
}

/**
 * Opens the membership offer. Stores `source` first, because the offer sends the stored source to the service. Pass `null` to
 * keep the source that is already stored, for example if the member only wants to see their current membership. `idAds` is
 * the id of the listing that needs the membership.
 */
export function openMembership(navigateTo: (route: 'MembershipScreen') => void, source: PaymentSource | null, idAds?: Id): void {
  if (source) rememberSource(source);
  if (idAds) appStore.dispatch(paymentDispatcher.paymentSourceIdAdsSet(idAds));
  navigateTo('MembershipScreen');
}
