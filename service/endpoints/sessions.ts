/*
 * Lets members join live sessions and propose new ones, and builds the session rows for a
 * speaker's detail page. Joining makes its checks first, then exchanges any unpaid seat for a new
 * one, registers the member and returns the response for a new order. Proposed sessions are handed
 * over with the status "review", while joining demands "active".
 */
import { readFields, readNumber } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

import { ApiError } from '../api';
import type { Handlers } from '../api';
import { createOrder, dropUnpaidSeat, orderResponse, unpaidSeat } from '../orders';
import { publish, register } from '../publishing';
import { findListing, isJoined, sessionRowsOf } from '../serializers/listing';
import { memberOf } from '../serializers/person';
import type { Listing, State } from '../state';
import { storeImage } from '../uploads';

import { discountOf } from './vouchers';

export const speakerDetail = (state: State, speaker: Listing, viewer: Id): Fields => ({
  data_session: sessionRowsOf(state, speaker, viewer),
});

export const sessions: Handlers = {
  'POST v2/ads/join_session': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    const session = findListing(state, request.id('id_ads'));
    // An unknown id gives `undefined`, which fails the category comparison too. So the session
    // exists in all lines below.
    if (session?.category !== 'vm_session' || session.status !== 'active') throw new ApiError('Ads is empty');
    if (isJoined(state, session, id_user)) throw new ApiError('You have already joined this session');
    // A member who holds an unpaid seat may go on even if no seat is left, because that seat is
    // released below before one is taken.
    if (session.seats < 1 && !unpaidSeat(state, session, id_user)) throw new ApiError('Full booked');
    // This can remove a voucher that belongs to the member, so it must come after the checks
    // above. A wrong token throws before any seat changes.
    const discount = discountOf(state, request.text('token_voucher'), { id_user });
    // With a price of 50000 and a discount of 25 percent, this gives 37500. A price of 0 makes the
    // registration "confirm" at once, without waiting for a payment.
    const price = Math.round(readNumber(readFields(session.additional_data.price).discount_price) * (1 - discount / 100));
    // A member who hasn't paid yet can register again. So release the former seat first.
    dropUnpaidSeat(state, session, id_user);
    session.seats -= 1;
    register(
      state,
      session,
      id_user,
      { ...request.parameters, status: price > 0 ? 'pending' : 'confirm' },
      'Kamu terdaftar di sesi ini',
    );
    return orderResponse(
      createOrder(state, { kind: 'join_session', id_user, id_ads: session.id_ads, item_name: session.title, price }),
    );
  },
  'POST v1/ads/create_session': (request, state) => {
    const { id_user } = memberOf(state, request.id('id_user'));
    if (!request.text('title') || !request.text('speaker_name')) throw new ApiError('Please fill the form correctly');
    // Keeps the digits only, so "Rp 50.000" becomes 50000. A text without digits becomes 0, which
    // means a free session.
    const price = Number(request.text('price').replace(/\D/g, ''));
    return publish(
      state,
      id_user,
      {
        category: 'vm_session',
        status: 'review',
        title: request.text('title'),
        description: request.text('description'),
        image: storeImage(state, request.text('speaker_photo')),
        seats: request.number('total_seats', 10),
        additional_data: {
          session_type: 'standard',
          date: { start: request.text('date_schedule') },
          price: { currency: 'IDR', normal_price: price, discount_price: price, discount: '' },
          speaker_name: request.text('speaker_name'),
          url: '',
          redirect: { internal_link: 'true', link: '' },
        },
      },
      'Usulan sesimu sedang kami tinjau',
      'Ditinjau',
    );
  },
};
