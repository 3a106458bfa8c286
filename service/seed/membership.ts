/*
 * Supplies a payment history for member 813 and one extra member to whom the maestro offer
 * applies. The order table gives only what differs between orders; the shared fields and the
 * creation time are filled in when the seed is built. Ages are counted back from the present, so
 * the order of 3 hours stays recent whenever the data is created.
 */
import type { Id } from '@/core/util/read';

import type { Order } from '../state';

import { dateTimeText, inHours } from './dates';
import { seedId } from './ids';
import { seedMember } from './member';
import type { Seed } from './seed';

/**
 * Exported so that other code can refer to this member without repeating the id. The member itself
 * exists only once `seedMembership` has been called and its result used.
 */
export const MAESTRO_OFFER_MEMBER: Id = seedId('membershipRecords', 0);

/** The orders, oldest first. `hours` is the age of an order. */
const orderRows: [
  hours: number,
  fields: Pick<Order, 'order_id' | 'package_type' | 'duration' | 'item_name' | 'price' | 'status'>,
][] = [
  [
    4000,
    {
      order_id: 'VL-20417336',
      package_type: 'Basic',
      duration: '3 bulan',
      item_name: 'Premium Basic 3 bulan',
      price: 79000,
      status: 'Pembayaran Berhasil',
    },
  ],
  [
    1700,
    {
      order_id: 'VL-38150924',
      package_type: 'Pro',
      duration: '12 bulan',
      item_name: 'Premium Pro 12 bulan',
      price: 549000,
      status: 'Pembayaran Gagal',
    },
  ],
  [
    1690,
    {
      order_id: 'VL-38162270',
      package_type: 'Pro',
      duration: '12 bulan',
      item_name: 'Premium Pro 12 bulan',
      price: 466650,
      status: 'Pembayaran Berhasil',
    },
  ],
  [
    3,
    {
      order_id: 'VL-51907448',
      package_type: 'Maestro',
      duration: '3 bulan',
      item_name: 'Premium Maestro 3 bulan',
      price: 269000,
      status: 'Menunggu Pembayaran',
    },
  ],
];

/**
 * The table runs from oldest to newest, and `reverse` turns the result round so that the newest
 * order comes first. It reverses the fresh array made by `map`, so `orderRows` keeps its order for
 * a later call.
 */
export const seedMembership = (): Seed => ({
  members: [
    seedMember(
      [
        MAESTRO_OFFER_MEMBER,
        'Intan Puspita',
        'f',
        'Composer',
        'Freelance',
        'Bandung',
        'Film Score,Classical',
        'Menulis musik untuk film pendek.',
      ],
      { about: 'maestro offer' },
    ),
  ],
  orders: orderRows
    .map(([hours, fields]): Order => ({
      kind: 'membership',
      id_user: '813',
      id_ads: '',
      renews: false,
      created_at: dateTimeText(inHours(-hours)),
      ...fields,
    }))
    .reverse(),
});
