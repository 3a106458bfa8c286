/*
 * Creates orders and carries out what follows when they are paid or fail. A new order waits for
 * payment, unless it is free and is completed at once. Completing an order can start a membership,
 * send an artist page to review and confirm a registration; failing one can release a seat. All
 * functions change the shared `State` directly, so orders, listings, registrations and
 * notifications have to stay in step here.
 */
import { randomInt } from 'node:crypto';

import type { Id } from '@/core/util/read';

import { now } from './seed/dates';
import { PAGE_IN_REVIEW } from './seed/notifications';
import { createVoucher } from './seed/vouchers';
import { memberOf } from './serializers/person';
import { BASE } from './state';
import type { Listing, Member, Order, Registration, State } from './state';

/**
 * Reads the number at the start of the text, so "12 bulan" gives 12. A text without one gives 0.
 */
export const monthsOf = (duration: string): number => Number.parseInt(duration, 10) || 0;

export function makePremium(state: State, member: Member, packageType: string, until: Date): void {
  Object.assign(member, {
    account_type: 'premium',
    package_type: packageType.toLowerCase(),
    valid_until: until.toISOString(),
    free_trial: false,
  });
  // Sent after the fields have changed, so that an app that reloads the profile sees the new
  // membership.
  state.emit(member.id_user, 'refresh_profile', {});
}

function afterMonths(count: number, from: Date): Date {
  const date = new Date(from);
  const day = date.getDate();
  // Moves to day 1 first, because a day that the new month doesn't have would spill into the month
  // after it.
  date.setMonth(date.getMonth() + count, 1);
  // Day 0 of the following month is the last day of this one. One month after 31 January is
  // therefore 28 or 29 February.
  date.setDate(Math.min(day, new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate()));
  return date;
}

function startMembership(state: State, { id_user, package_type, duration, renews }: Order): void {
  const member = memberOf(state, id_user);
  const end = new Date(member.valid_until);
  // A renewal is added to the time that is left. If the membership has already ended, or the order
  // isn't a renewal, the months count from now.
  const from = renews && end > new Date() ? end : new Date();
  makePremium(state, member, package_type, afterMonths(monthsOf(duration), from));
  if (package_type.toLowerCase() !== 'maestro') return;
  state.vouchers.push(
    createVoucher({ id_voucher_code: state.nextId(), id_user, voucher_category: 'velumo_connect', amount_discount: 100 }),
  );
}

export const UNPAID_PAGE = 'unpaid';

/** Changes the status of an artist page to "review" after it was paid for. */
function moveToReview(state: State, id_ads: Id): void {
  const page = state.listings.find((one) => one.id_ads === id_ads && one.status === UNPAID_PAGE);
  if (!page) return;
  page.status = 'review';
  for (const notice of state.notifications) {
    if (notice.activity?.id_ads !== id_ads) continue;
    notice.content = PAGE_IN_REVIEW;
    notice.activity.label_status = 'Ditinjau';
  }
}

/** Marks an order as paid, and gives the member what was bought. */
export function completeOrder(state: State, order: Order): void {
  order.status = 'Pembayaran Berhasil';
  if (order.kind === 'membership') startMembership(state, order);
  moveToReview(state, order.id_ads);
  const registration = state.registrations.find((one) => one.id_ads === order.id_ads && one.id_user === order.id_user);
  if (registration) registration.form = { ...registration.form, status: 'confirm' };
}

const FAILED = 'Pembayaran Gagal';

/**
 * A registration holds a seat as "pending" until `completeOrder` changes its status to "confirm".
 */
export const unpaidSeat = (state: State, session: Listing, id_user: Id): Registration | undefined =>
  state.registrations.find((one) => one.id_ads === session.id_ads && one.id_user === id_user && one.form.status === 'pending');

/** Releases a seat that the member hasn't paid for, and marks the orders for it as failed. */
export function dropUnpaidSeat(state: State, session: Listing, id_user: Id): void {
  const unpaid = unpaidSeat(state, session, id_user);
  // Without this check, a second call for the same seat would raise `seats` again.
  if (!unpaid) return;
  state.registrations = state.registrations.filter((one) => one !== unpaid);
  session.seats += 1;
  for (const order of state.orders) {
    if (order.id_ads === session.id_ads && order.id_user === id_user && order.status === 'Menunggu Pembayaran')
      order.status = FAILED;
  }
}

/** Marks an order as failed. If it was for a live session, the seat is released. */
export function failOrder(state: State, order: Order): void {
  order.status = FAILED;
  const session = state.listings.find((one) => one.id_ads === order.id_ads && one.category === 'vm_session');
  if (session) dropUnpaidSeat(state, session, order.id_user);
}

export function createOrder(
  state: State,
  fields: Pick<Order, 'kind' | 'id_user' | 'item_name' | 'price'> & Partial<Order>,
): Order {
  // `fields` comes last, so callers can replace any default.
  const order: Order = {
    order_id: `VL-${randomInt(10 ** 7, 10 ** 8)}`,
    package_type: '',
    duration: '',
    id_ads: '',
    renews: false,
    created_at: now(),
    status: 'Menunggu Pembayaran',
    ...fields,
  };
  state.orders.unshift(order);
  // Free orders have no payment step, so nothing else would complete them. `orderResponse` gives
  // them an empty payment URL.
  if (order.price === 0) completeOrder(state, order);
  return order;
}

export const orderResponse = (order: Order) => ({
  order_id: order.order_id,
  redirect_payment: order.price > 0 ? `${BASE}/payment/gateway?order_id=${order.order_id}` : '',
});
