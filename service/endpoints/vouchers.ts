import type { Id } from '@/core/util/read';

import { Refusal } from '../api';
import type { ApiRequest, Handlers } from '../api';
import type { State } from '../state';

/** A token stands for a voucher that was checked for this member. */
export function discountOf(state: State, token: string, id_user: Id): number {
  if (!token) return 0;
  const voucher = state.vouchers.find((one) => `${one.id_voucher_code}-${id_user}` === token);
  if (!voucher) throw new Refusal('Voucher cannot be used');
  if (voucher.id_user) state.vouchers = state.vouchers.filter((one) => one !== voucher);
  return voucher.amount_discount;
}

const voucherRow = ({ settings, id_user: _id, ...voucher }: State['vouchers'][number]) => ({ ...voucher, settings: JSON.stringify(settings) });

function checkVoucher(request: ApiRequest, state: State) {
  const id_user = request.id('id_user');
  const code = request.text('voucher_code').toUpperCase();
  const voucher = state.vouchers.find((one) => one.voucher_code === code && (!one.id_user || one.id_user === id_user));
  if (!voucher) throw new Refusal('Voucher Code is not found', { result: null });
  const isForSession = request.text('type') === 'session_ads';
  if (isForSession !== (voucher.voucher_category === 'velumo_connect')) throw new Refusal('Voucher cannot be used', { result: null });
  return { ...voucherRow(voucher), token_voucher: `${voucher.id_voucher_code}-${id_user}`, amount_discount: voucher.amount_discount };
}

export const vouchers: Handlers = {
  'GET v1/voucher/detail': checkVoucher,
  'GET v1/voucher/user': (request, state) => state.vouchers.filter((one) => one.id_user && one.id_user === request.id('id_user')).map(voucherRow),
  'GET v1/voucher': (request, state) =>
    state.vouchers.filter((one) => one.id_user === request.id('id_user')
      && (one.id_voucher_code === request.id('id_voucher_code') || one.voucher_code === request.text('voucher_code'))).map(voucherRow),
};
