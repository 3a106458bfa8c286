import type { Id } from '@/core/util/read';

import type { ActionOf } from './action';

export const PAYMENT_SOURCE_SETTER = 'PAYMENT_SOURCE_SETTER';
export const PAYMENT_SOURCE_ID_ADS_SETTER = 'PAYMENT_SOURCE_ID_ADS_SETTER';
export const PAYMENT_SOURCE_CLEAR = 'PAYMENT_SOURCE_CLEAR';
export const paymentTypes = { PAYMENT_SOURCE_SETTER, PAYMENT_SOURCE_ID_ADS_SETTER, PAYMENT_SOURCE_CLEAR } as const;

export const paymentDispatcher = {
  paymentSourceSet: (response: string) => ({ type: PAYMENT_SOURCE_SETTER, response }) as const,
  paymentSourceIdAdsSet: (response: Id) => ({ type: PAYMENT_SOURCE_ID_ADS_SETTER, response }) as const,
  paymentSourceClear: () => ({ type: PAYMENT_SOURCE_CLEAR }) as const,
};

interface PaymentState {
  /** Where the current purchase started, for example "profile" or "timeline". */
  readonly paymentSource: string;
  /** The id of the listing from which the purchase started. */
  readonly idAds: Id | null;
}

const initialState: PaymentState = { paymentSource: '', idAds: null };

export function paymentReducer(state = initialState, action: ActionOf<typeof paymentDispatcher>): PaymentState {
  switch (action.type) {
    case PAYMENT_SOURCE_SETTER:
      return { ...state, paymentSource: action.response };
    case PAYMENT_SOURCE_ID_ADS_SETTER:
      return { ...state, idAds: action.response };
    case PAYMENT_SOURCE_CLEAR:
      return initialState;
    default:
      return state;
  }
}
