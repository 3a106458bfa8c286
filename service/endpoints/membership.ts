/*
 * Shows the premium packages and their benefits, takes orders for them, lists a member's orders
 * and starts the free trial. Prices come from PACKAGES. A purchase looks up the price, subtracts
 * the voucher's discount and creates an order, whose response contains the payment page. The trial
 * skips the order and makes the member premium directly.
 */
import { ApiError } from '../api';
import type { Handlers } from '../api';
import { createOrder, makePremium, monthsOf, orderResponse } from '../orders';
import { dateTimeText, inDays } from '../seed/dates';
import { mediaFile } from '../seed/media';
import { PACKAGES, packageNamed } from '../seed/settings';
import { findMember, memberOf } from '../serializers/person';

import { discountOf } from './vouchers';

/**
 * The order matters, because each package shows the first entries of this list: two for the
 * package at index 0, four at index 1 and six at index 2.
 */
const BENEFITS = [
  'Artist Page-mu tampil di Home',
  'Upload lebih banyak lagu',
  'Bisa ikut audition khusus Premium',
  'Semua episode podcast dan video',
  'Project kolaborasi tayang 30 hari',
  'Dua tiket Velumo Connect setiap bulan',
];

/** Links to features that are included in a premium membership. */
const BENEFIT_LINKS = [
  { title: 'Kolaborasi 30 hari', internal_link: true, url: 'promote_collab' },
  { title: 'Hubungi tim Velumo', internal_link: true, url: 'messaging' },
  {
    title: 'Panduan rilis musik',
    internal_link: false,
    internal_browser: true,
    url: 'https://majalahnada.example.com/panduan-rilis',
  },
  { title: 'Artist Page', internal_link: true, url: 'promote_artist' },
  { title: 'Konsultasi pribadi', internal_link: true, url: 'popup' },
].map((benefit, index) => ({ ...benefit, background_img: mediaFile('profile-covers', index) }));

/**
 * Looks up the price of a package for a duration. An unknown package spreads to an empty record,
 * so it ends in the same error as an unknown duration.
 */
const priceOf = (packageType: string, duration: string): number => {
  const months: Record<string, number> = { ...packageNamed(packageType)?.months };
  const price = months[monthsOf(duration)];
  if (price === undefined) throw new ApiError('Package is not found');
  return price;
};

export const membership: Handlers = {
  'GET v1/users/premium_user_info': (request, state) => {
    const member = findMember(state, request.id('id_user'));
    // An unknown member is treated like one with a free account.
    const { package_type = 'free', valid_until = '' } = member ?? {};
    const account_type = member?.account_type === 'premium' ? 'premium' : 'free';
    // Sets how many links are shown, counted from the start of BENEFIT_LINKS. Package types that
    // are not named here, such as 'free', get none.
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
    if (!found) throw new ApiError('Package is not found');
    return {
      package: Object.entries(found.months).map(([count, price]) => {
        // The normal price is what the same number of single months would cost. If one month costs
        // 100 and three months cost 270, the normal price is 300 and the discount is 10%. For a
        // single month both prices are equal, so the discount stays empty.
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
    // The discount is a percentage. With 25, a price of 1000 becomes 750, and the result is
    // rounded to a whole amount. The voucher is checked against the member, the package and the
    // number of months.
    const discount = discountOf(state, request.text('token_voucher'), { id_user, package_type, months: monthsOf(duration) });
    return orderResponse(
      createOrder(state, {
        kind: 'membership',
        id_user,
        package_type,
        duration,
        item_name: `Premium ${package_type} ${duration}`,
        price: Math.round(price * (1 - discount / 100)),
      }),
    );
  },
  'GET v1/payment/list': (request, state) =>
    state.orders
      .filter((order) => order.id_user === request.id('id_user'))
      .map((order) => {
        // Only an order that still awaits payment gets a deadline, 24 hours after its creation,
        // and a link to the payment page. For other orders both are empty texts.
        const isOpen = order.status === 'Menunggu Pembayaran';
        return {
          order_id: order.order_id,
          created_at: order.created_at,
          item_name: order.item_name,
          price_after_discount: order.price,
          status: order.status,
          deadline_payment: isOpen ? dateTimeText(new Date(new Date(order.created_at).getTime() + 86400000)) : '',
          payment_midtrans: isOpen ? orderResponse(order).redirect_payment : '',
        };
      }),
  'POST v2/profile/set_trial': (request, state) => {
    const member = memberOf(state, request.id('id_user'));
    if (!member.free_trial) throw new ApiError('Free trial is not available');
    // The trial gives the 'pro' package for 14 days. The response reads valid_until only after
    // this call.
    makePremium(state, member, 'pro', inDays(14));
    return { valid_until: member.valid_until };
  },
};
