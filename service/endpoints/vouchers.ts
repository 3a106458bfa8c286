import type { Id } from '@/core/util/read';

import { ApiError } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { monthsOf } from '../orders';
import type { Voucher } from '../seed/vouchers';
import type { State } from '../state';

/** The membership or live session that a member wants to buy. `package_type` and `months` are only set for a membership. */
interface Purchase {
  id_user: Id;
  package_type?: string;
  months?: number;
}

/** Returns a token which proves that this voucher was checked for this member and this purchase. */
const tokenOf = ({ id_voucher_code }: Voucher, { id_user, package_type = '', months = 0 }: Purchase): string =>
  [id_voucher_code, id_user, ...(package_type ? [package_type.toLowerCase(), months] : [])].join('-');

function redeem(state: State, voucher: Voucher): number {
  if (voucher.id_user) state.vouchers = state.vouchers.filter((one) => one !== voucher);
  return voucher.amount_discount;
}

export function discountOf(state: State, token: string, purchase: Purchase): number {
  if (!token) return 0;
  const voucher = state.vouchers.find((one) => tokenOf(one, purchase) === token);
  if (!voucher) throw new ApiError('Voucher cannot be used');
  return redeem(state, voucher);
}

function findVoucher(state: State, typed: string, { id_user, months }: Purchase, isForSession = false): Voucher {
  const code = typed.toUpperCase();
  const voucher = state.vouchers.find((one) => one.voucher_code === code && (!one.id_user || one.id_user === id_user));
  if (!voucher) throw new ApiError('Voucher Code is not found', { result: null });
  // A ticket is a voucher for a live session. All other vouchers are for memberships. The category `maestro_voucher` contains
  // both: if such a voucher belongs to a single member, it is a ticket.
  const isTicket =
    voucher.voucher_category === 'velumo_connect' || (voucher.voucher_category === 'maestro_voucher' && !!voucher.id_user);
  const isOther = isForSession !== isTicket;
  if (isOther || (voucher.months && voucher.months !== months)) throw new ApiError('Voucher cannot be used', { result: null });
  return voucher;
}

/**
 * Returns the discount in percent for the checkout page of the web site. The app sends a token for each voucher, but this page
 * sends the voucher's code. If the code isn't valid, returns 0, so the member pays the full price.
 */
export function discountOfCode(state: State, code: string, id_user: Id): number {
  try {
    return code ? redeem(state, findVoucher(state, code, { id_user })) : 0;
  } catch (error) {
    if (error instanceof ApiError) return 0;
    throw error;
  }
}

/** Returns the fields that all responses in this file contain. Only the response of `checkVoucher` also has the discount. */
const serializeVoucher = ({ id_voucher_code, voucher_code, voucher_category, settings }: Voucher) => ({
  id_voucher_code,
  voucher_code,
  voucher_category,
  settings: JSON.stringify(settings),
});

function checkVoucher(request: ApiRequest, state: State) {
  const purchase = {
    id_user: request.id('id_user'),
    package_type: request.text('premium_type'),
    months: monthsOf(request.text('package_duration')),
  };
  const voucher = findVoucher(state, request.text('voucher_code'), purchase, request.text('type') === 'session_ads');
  const { amount_discount, feature } = voucher;
  return { ...serializeVoucher(voucher), amount_discount, feature, token_voucher: tokenOf(voucher, purchase) };
}

export const vouchers: Handlers = {
  'GET v1/voucher/detail': checkVoucher,
  'GET v1/voucher/user': (request, state) =>
    state.vouchers.filter((one) => one.id_user && one.id_user === request.id('id_user')).map(serializeVoucher),
  'GET v1/voucher': (request, state) =>
    state.vouchers
      .filter(
        (one) =>
          one.id_user === request.id('id_user') &&
          (one.id_voucher_code === request.id('id_voucher_code') || one.voucher_code === request.text('voucher_code')),
      )
      .map(serializeVoucher),
};
