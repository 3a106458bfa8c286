import { randomInt } from 'node:crypto';

import { readFields, readNumber } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { Refusal } from '../api';
import type { ApiRequest, Handlers } from '../api';
import { dateTimeText, inDays, now } from '../seed/dates';
import { mediaFile } from '../seed/media';
import { PACKAGES, packageNamed } from '../seed/settings';
import { findListing } from '../shapes/listing';
import { findMember, memberOf } from '../shapes/person';
import { BASE } from '../state';
import type { Member, Order, State } from '../state';

import { register } from './listings';

const BENEFITS = ['Halaman artis yang menonjol di Explore', 'Unggah lebih banyak lagu', 'Daftar audisi khusus premium', 'Semua episode podcast dan video',
  'Proyek kolaborasi tayang 30 hari', 'Dua tiket Velumo Connect setiap bulan'];

/** Where a premium member can put the membership to use. */
const BENEFIT_LINKS = [
  { title: 'Kolaborasi 30 hari', internal_link: true, url: 'promote_collab' },
  { title: 'Hubungi tim Velumo', internal_link: true, url: 'messaging' },
  { title: 'Panduan rilis musik', internal_link: false, internal_browser: true, url: 'https://majalahnada.example.com/panduan-rilis' },
  { title: 'Halaman artis', internal_link: true, url: 'promote_artist' },
  { title: 'Konsultasi pribadi', internal_link: true, url: 'popup' },
].map((benefit, index) => ({ ...benefit, background_img: mediaFile('profile-covers', index) }));

const monthsOf = (duration: string): number => Number.parseInt(duration, 10) || 0;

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

const answerOf = (order: Order) => ({
  order_id: order.order_id,
  redirect_payment: order.price > 0 ? `${BASE}/payment/gateway?order_id=${order.order_id}` : '',
});

/** A token stands for a voucher that was checked for this member. */
function discountOf(state: State, token: string, id_user: Id): number {
  if (!token) return 0;
  const voucher = state.vouchers.find((one) => `${one.id_voucher_code}-${id_user}` === token);
  if (!voucher) throw new Refusal('Voucher cannot be used', 400);
  if (voucher.id_user) state.vouchers = state.vouchers.filter((one) => one !== voucher);
  return voucher.amount_discount;
}

export const priceOf = (packageType: string, duration: string): number => {
  const months: Record<string, number> = { ...packageNamed(packageType)?.months };
  const price = months[monthsOf(duration)];
  if (price === undefined) throw new Refusal('Package is not found', 404);
  return price;
};

function checkVoucher(request: ApiRequest, state: State) {
  const id_user = request.id('id_user');
  const code = request.text('voucher_code').toUpperCase();
  const voucher = state.vouchers.find((one) => one.voucher_code === code && (!one.id_user || one.id_user === id_user));
  if (!voucher) throw new Refusal('Voucher Code is not found', 404, { result: null });
  const isForSession = request.text('type') === 'session_ads';
  if (isForSession !== (voucher.voucher_category === 'velumo_connect')) throw new Refusal('Voucher cannot be used', 400, { result: null });
  return { ...voucherRow(voucher), token_voucher: `${voucher.id_voucher_code}-${id_user}`, amount_discount: voucher.amount_discount };
}

const voucherRow = ({ settings, id_user: _id, ...voucher }: State['vouchers'][number]) => ({ ...voucher, settings: JSON.stringify(settings) });

export const membership: Handlers = {
  'GET v1/users/premium_user_info': (request, state) => {
    const member = findMember(state, request.id('id_user'));
    const { account_type = 'user', package_type = 'free', valid_until = '' } = member ?? {};
    const count = { basic: 3, pro: 4, maestro: 5 }[package_type] ?? 0;
    return { account_type, package_type, valid_until, benefit: BENEFIT_LINKS.slice(0, count) };
  },
  'GET v1/users/premium_membership': (request, state) => {
    const member = findMember(state, request.id('id_user'));
    return {
      benefit: [0, 1, 2, 3].map((index) => ({ image: mediaFile('perks', index) })),
      package: PACKAGES.map(({ package_name }, index) => ({
        package_name,
        benefit: BENEFITS.slice(0, 2 + index * 2),
        is_best_deal: package_name === 'Pro',
      })),
      package_type: member?.package_type ?? 'free',
      valid_until: member?.valid_until ?? '',
    };
  },
  'GET v1/users/premium_membership_detail': (request) => {
    const found = packageNamed(request.text('package_name'));
    if (!found) throw new Refusal('Package is not found', 404);
    return {
      package: Object.entries(found.months).map(([count, price]) => {
        const normal_price = Number(count) * found.months[1];
        return {
          duration: `${count} bulan`,
          label: `${count} Bulan`,
          normal_price,
          discount_price: String(price),
          discount: normal_price > price ? `${Math.round((1 - price / normal_price) * 100)}%` : '',
          is_best_deal: count === '12',
        };
      }),
      currency: 'IDR ',
    };
  },
  'POST v1/payment/premium_user': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    const package_type = request.text('package_type');
    const duration = request.text('duration');
    const price = priceOf(package_type, duration);
    const discount = discountOf(state, request.text('token_voucher'), id_user);
    return answerOf(createOrder(state, {
      kind: 'membership',
      id_user,
      package_type,
      duration,
      item_name: `Premium ${package_type} ${duration}`,
      price: Math.round(price * (1 - discount / 100)),
    }));
  },
  'POST v2/ads/join_session': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    const session = findListing(state, request.id('id_ads'));
    if (session?.category !== 'vm_session' || session.status !== 'active') throw new Refusal('Ads is empty');
    if (state.registrations.some((one) => one.id_ads === session.id_ads && one.id_user === id_user)) throw new Refusal('You have already joined this session', 409);
    if (session.seats < 1) throw new Refusal('Full booked', 409);
    const discount = discountOf(state, request.text('token_voucher'), id_user);
    const price = Math.round(readNumber(readFields(session.additional_data.price).discount_price) * (1 - discount / 100));
    session.seats -= 1;
    register(state, session, id_user, { ...request.parameters, status: price > 0 ? 'pending' : 'confirm' }, 'Kamu terdaftar di sesi ini');
    return answerOf(createOrder(state, { kind: 'join_session', id_user, id_ads: session.id_ads, item_name: session.title, price }));
  },
  'GET v1/payment/list': (request, state) =>
    state.orders.filter((order) => order.id_user === request.id('id_user')).map((order) => {
      const isOpen = order.status === 'Menunggu Pembayaran';
      return {
        order_id: order.order_id,
        created_at: order.created_at,
        item_name: order.item_name,
        price_after_discount: order.price,
        status: order.status,
        deadline_payment: isOpen ? dateTimeText(new Date(new Date(order.created_at.replace(' ', 'T')).getTime() + 86400000)) : '',
        payment_midtrans: isOpen ? answerOf(order).redirect_payment : '',
      };
    }),
  'POST v2/profile/set_trial': (request, state) => {
    const member = memberOf(state, request.id('id_user'));
    if (!member.free_trial) throw new Refusal('Free trial is not available', 403);
    makePremium(state, member, 'pro', inDays(14));
    return { valid_until: member.valid_until };
  },

  'GET v1/voucher/detail': checkVoucher,
  'GET v1/voucher/user': (request, state) => state.vouchers.filter((one) => one.id_user && one.id_user === request.id('id_user')).map(voucherRow),
  'GET v1/voucher': (request, state) =>
    state.vouchers.filter((one) => one.id_user === request.id('id_user')
      && (one.id_voucher_code === request.id('id_voucher_code') || one.voucher_code === request.text('voucher_code'))).map(voucherRow),
};
