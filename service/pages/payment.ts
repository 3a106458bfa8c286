import { escapeHtml } from '@/core/util/escapeHtml';
import { readText } from '@/core/util/read';

import { ApiRequest } from '../api';
import { discountOfCode } from '../endpoints/vouchers';
import type { ServiceRequest } from '../http/request';
import { createOrder, failOrder, completeOrder, UNPAID_PAGE } from '../orders';
import { packageNamed } from '../seed/settings';
import { findMember } from '../serializers/person';
import type { Order, State } from '../state';

import { pageOf } from './page';
import type { Page } from './page';

const GATEWAY = '/payment/gateway';
const FINISH = '/payment/finish';
/** This address must not contain "payment/finish". The app closes the payment page at every address with this text. */
const FAILED = '/payment/failed';

const amount = (price: number): string => `Rp${String(price).replace(/\B(?=(\d{3})+$)/g, '.')}`;

function gateway({ order_id, item_name, price }: Order): Page {
  const action = `${GATEWAY}?order_id=${encodeURIComponent(order_id)}`;
  const button = (result: string, label: string, className: string): string =>
    `<button class="${className}" name="result" value="${result}">${label}</button>`;
  return {
    html: pageOf(
      'Pembayaran',
      `<h1>${escapeHtml(item_name)}</h1><p>Pesanan ${escapeHtml(order_id)}</p><h1>${amount(price)}</h1>` +
        `<form method="post" action="${action}">${button('paid', 'Bayar Sekarang', 'main')}` +
        `${button('pending', 'Transfer nanti', 'plain')}${button('failed', 'Gagalkan pembayaran', 'plain')}</form>`,
    ),
  };
}

const goTo = (url: string): Page => ({ html: '', status: 303, headers: { Location: url } });

/**
 * Simulates the checkout page of the web site: creates an order, and redirects to the payment page of this order. Only the
 * older purchase screens open the checkout page.
 */
function checkout(request: ServiceRequest, state: State): Page {
  const query = new ApiRequest({ ...request, body: {} });
  const member = findMember(state, query.id('id_user'));
  if (!member) return { html: pageOf('Pembayaran', '<h1>Akun tidak ditemukan</h1>'), status: 404 };
  const { id_user } = member;
  const found = packageNamed(query.text('type'));
  const months = query.number('quantity');
  const isPage = query.text('payment_type') === 'promote_artist';
  const prices: Record<number, number> = { ...found?.months };
  // An artist page can be bought for two months, but `prices` contains no price for two months. So calculate the price of an
  // artist page from the price of one month.
  const price = isPage ? (found?.price ?? 0) * months : prices[months];
  if (!found || !price) return { html: pageOf('Pembayaran', '<h1>Paket tidak ditemukan</h1>'), status: 404 };
  const order = createOrder(state, {
    kind: 'membership',
    id_user,
    package_type: found.package_name,
    duration: `${months} bulan`,
    item_name: `${isPage ? 'Artist Page dan Premium' : 'Premium'} ${found.package_name} ${months} bulan`,
    price: Math.round(price * (1 - discountOfCode(state, query.text('voucher_code'), id_user) / 100)),
    renews: query.text('payment_status') === 'renew',
    id_ads: isPage ? state.listings.findLast((one) => one.id_user === id_user && one.status === UNPAID_PAGE)?.id_ads : '',
  });
  return goTo(order.price > 0 ? `${GATEWAY}?order_id=${order.order_id}` : `${FINISH}?order_id=${order.order_id}`);
}

/**
 * Returns the pages of the payment provider. When an address contains "payment/finish", the member has finished the checkout.
 * But they may still have to transfer the money. The address then also contains "transaction_status=pending".
 */
export function paymentPage(request: ServiceRequest, state: State): Page | undefined {
  if (request.path === '/payment/vtweb/vtweb_checkout') return checkout(request, state);
  if (request.path === FINISH || request.path === FAILED) {
    const isPending = request.query.transaction_status === 'pending';
    const title = request.path === FAILED ? 'Pembayaran gagal' : isPending ? 'Menunggu pembayaran' : 'Pembayaran berhasil';
    return { html: pageOf('Pembayaran', `<h1>${title}</h1><p>Kamu bisa kembali ke aplikasi.</p>`) };
  }
  if (request.path !== GATEWAY) return undefined;
  const order = state.orders.find((one) => one.order_id === readText(request.query.order_id));
  if (!order) return { html: pageOf('Pembayaran', '<h1>Pesanan tidak ditemukan</h1>'), status: 404 };
  if (request.method !== 'POST') return gateway(order);
  const { result } = request.body;
  if (order.status === 'Menunggu Pembayaran') {
    if (result === 'pending') return goTo(`${FINISH}?order_id=${order.order_id}&transaction_status=pending`);
    if (result === 'paid') completeOrder(state, order);
    else failOrder(state, order);
  }
  return goTo(`${order.status === 'Pembayaran Gagal' ? FAILED : FINISH}?order_id=${order.order_id}`);
}
