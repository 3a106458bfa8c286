import type { Voucher } from '@/core/api/records/voucher';

import type { ActionOf } from './action';

const VOUCHER_SETTER = 'VOUCHER_SETTER';
const VOUCHER_CLEAR = 'VOUCHER_CLEAR';
export const voucherTypes = { VOUCHER_SETTER, VOUCHER_CLEAR } as const;

export const voucherDispatcher = {
  voucherSet: (response: Voucher) => ({ type: VOUCHER_SETTER, response }) as const,
  voucherClear: () => ({ type: VOUCHER_CLEAR }) as const,
};

interface VoucherState {
  /** The voucher that the member has chosen for the next purchase or registration. */
  readonly voucher: Voucher | null;
}

const initialState: VoucherState = { voucher: null };

export function voucherReducer(state = initialState, action: ActionOf<typeof voucherDispatcher>): VoucherState {
  switch (action.type) {
    case VOUCHER_SETTER:
      return { voucher: action.response };
    case VOUCHER_CLEAR:
      return initialState;
    default:
      return state;
  }
}
