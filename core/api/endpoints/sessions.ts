import type { Id } from '@/core/util/read';

import { EXPECTS_REFUSAL, LONG_TIMEOUT, post } from '../endpoint';
import { hasPaymentPage, readPlacedOrder } from '../records/paymentOrder';
import type { PlacedOrder } from '../records/paymentOrder';

import type { UserParams } from './parameters';

interface SessionProposal extends UserParams {
  speaker_name: string;
  speaker_profession: string;
  about_speaker: string;
  speaker_photo: string;
  available_presentation: number;
  /** Format: "MM/YYYY" */
  date_schedule: string;
  description: string;
  price: string;
  session_moderator: string;
  title: string;
  total_seats: number;
  /** The web API uses this spelling. */
  portofolio: readonly string[];
}
export const postCreateSession = post<SessionProposal>('/v1/ads/create_session', undefined, LONG_TIMEOUT);

interface SessionEntry extends UserParams {
  id_ads: Id;
  whatsapp: string;
  token_voucher?: string;
  full_name: string;
  feature?: string;
  email: string;
  /** `null` if a voucher covers the whole price. */
  payment_channel?: string | null;
}
export const postJoinSession = post<SessionEntry, PlacedOrder>('v2/ads/join_session', readPlacedOrder, {
  ...LONG_TIMEOUT,
  ...EXPECTS_REFUSAL,
  provesSuccess: hasPaymentPage,
});
