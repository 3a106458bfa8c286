import { randomInt } from 'node:crypto';

import { now } from './seed/dates';
import { memberOf } from './shapes/person';
import { BASE } from './state';
import type { Member, Order, State } from './state';

export const monthsOf = (duration: string): number => Number.parseInt(duration, 10) || 0;

export function makePremium(state: State, member: Member, packageType: string, until: Date): void {
  Object.assign(member, { account_type: 'premium', package_type: packageType.toLowerCase(), valid_until: until.toISOString(), free_trial: false });
  state.emit(member.id_user, 'refresh_profile', {});
}

function afterMonths(count: number): Date {
  const date = new Date();
  const day = date.getDate();
  date.setMonth(date.getMonth() + count, 1);
  date.setDate(Math.min(day, new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate()));
  return date;
}

/** What a paid order gives. */
export function fulfil(state: State, order: Order): void {
  order.status = 'Pembayaran Berhasil';
  const member = memberOf(state, order.id_user);
  if (order.kind === 'membership') makePremium(state, member, order.package_type, afterMonths(monthsOf(order.duration)));
  const registration = state.registrations.find((one) => one.id_ads === order.id_ads && one.id_user === order.id_user);
  if (registration) registration.form = { ...registration.form, status: 'confirm' };
}

export function createOrder(state: State, fields: Pick<Order, 'kind' | 'id_user' | 'item_name' | 'price'> & Partial<Order>): Order {
  const order: Order = {
    order_id: `VL-${randomInt(10 ** 7, 10 ** 8)}`,
    package_type: '',
    duration: '',
    id_ads: '',
    created_at: now(),
    status: 'Menunggu Pembayaran',
    ...fields,
  };
  state.orders.unshift(order);
  if (order.price === 0) fulfil(state, order);
  return order;
}

export const orderAnswer = (order: Order) => ({
  order_id: order.order_id,
  redirect_payment: order.price > 0 ? `${BASE}/payment/gateway?order_id=${order.order_id}` : '',
});
