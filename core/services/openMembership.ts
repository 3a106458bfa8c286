import { paymentDispatcher } from '@/core/store/payment';
import { appStore } from '@/core/store/store';
import type { Id } from '@/core/util/read';

/** Where purchases begin, in the words by which the service counts them. */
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

/** For ways to a purchase that pass by the membership offer. */
export function rememberSource(source: PaymentSource): void {
  appStore.dispatch(paymentDispatcher.paymentSourceSet(source));
}

/**
 * Opens the membership offer, which tells the service where the member came from. Without a source, for whoever only
 * looks at what they have, an earlier one still counts. `idAds` is the listing that needs the membership.
 */
export function openMembership(navigateTo: (route: 'MembershipScreen') => void, source: PaymentSource | null, idAds?: Id): void {
  if (source) rememberSource(source);
  if (idAds) appStore.dispatch(paymentDispatcher.paymentSourceIdAdsSet(idAds));
  navigateTo('MembershipScreen');
}
