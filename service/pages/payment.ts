import { readText } from '@/core/util/read';

import { ApiRequest } from '../api';
import { priceOf } from '../endpoints/membership';
import type { ServiceRequest } from '../http/request';
import { createOrder, fulfil } from '../orders';
import { findMember } from '../shapes/person';
import type { Order, State } from '../state';

import { escapeHtml, pageOf } from './page';
import type { Page } from './page';

const GATEWAY = '/payment/gateway';
const FINISH = '/payment/finish';

const amount = (price: number): string => `Rp${String(price).replace(/\B(?=(\d{3})+$)/g, '.')}`;

function gateway({ order_id, item_name, price }: Order): Page {
  const action = `${GATEWAY}?order_id=${encodeURIComponent(order_id)}`;
  const button = (result: string, label: string, look: string): string =>
    `<button class="${look}" name="result" value="${result}">${label}</button>`;
  return {
    html: pageOf('Pembayaran', `<h1>${escapeHtml(item_name)}</h1><p>Pesanan ${escapeHtml(order_id)}</p><h1>${amount(price)}</h1>` +
      `<form method="post" action="${action}">${button('paid', 'Bayar Sekarang', 'main')}${button('failed', 'Gagalkan pembayaran', 'plain')}</form>`),
  };
}

const goTo = (address: string): Page => ({ html: '', status: 303, headers: { Location: address } });

/** The checkout of the web site, where the app's older purchases begin. */
function checkout(request: ServiceRequest, state: State): Page {
  const query = new ApiRequest({ ...request, body: {} });
  const member = findMember(state, query.id('id_user'));
  if (!member) return { html: pageOf('Pembayaran', '<h1>Akun tidak ditemukan</h1>'), status: 404 };
  const package_type = query.text('type') || 'pro';
  const months = query.number('quantity', 1);
  const price = priceOf(package_type, `${months} bulan`);
  const item_name = query.text('payment_type') === 'promote_artist' ? 'Halaman artis' : `Premium ${package_type}`;
  const order = createOrder(state, { kind: 'membership', id_user: member.id_user, package_type, duration: `${months} bulan`, item_name, price });
  return goTo(`${GATEWAY}?order_id=${order.order_id}`);
}

/** The payment gateway; an address with "payment/finish" tells the app that it is over. */
export function paymentPage(request: ServiceRequest, state: State): Page | undefined {
  if (request.path === '/payment/vtweb/vtweb_checkout') return checkout(request, state);
  if (request.path === FINISH) {
    const isPaid = request.query.status === 'paid';
    return { html: pageOf('Pembayaran', `<h1>${isPaid ? 'Pembayaran berhasil' : 'Pembayaran gagal'}</h1><p>Kamu bisa kembali ke aplikasi.</p>`) };
  }
  if (request.path !== GATEWAY) return undefined;
  const order = state.orders.find((one) => one.order_id === readText(request.query.order_id));
  if (!order) return { html: pageOf('Pembayaran', '<h1>Pesanan tidak ditemukan</h1>'), status: 404 };
  if (request.method !== 'POST') return gateway(order);
  const isPaid = request.body.result === 'paid';
  if (order.status === 'Menunggu Pembayaran') {
    if (isPaid) fulfil(state, order);
    else order.status = 'Pembayaran Gagal';
  }
  return goTo(`${FINISH}?order_id=${order.order_id}&status=${isPaid ? 'paid' : 'failed'}`);
}
