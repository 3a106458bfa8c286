import { listOf, readNumber, readText, recordOf } from '@/core/util/read';

/** What an order answers. The addresses are empty where nothing is left to pay. */
export interface PlacedOrder {
  /** The gateway's page of an order with a payment channel. */
  redirect_payment: string;
  /** The same of a registration that needed no channel. */
  payment_midtrans: string;
}

/** One purchase of the member. */
export interface PaymentHistoryItem {
  order_id: string;
  created_at: string;
  item_name: string;
  price_after_discount: number;
  /** As it is shown, such as "Menunggu Pembayaran". */
  status: string;
  /** Empty when there is none. */
  deadline_payment: string;
  /** The gateway's page; empty when there is nothing to pay. */
  payment_midtrans: string;
}

export const readPlacedOrder = recordOf<PlacedOrder>({ redirect_payment: readText, payment_midtrans: readText });

export const readPaymentHistory = listOf(
  recordOf<PaymentHistoryItem>({
    order_id: readText,
    created_at: readText,
    item_name: readText,
    price_after_discount: readNumber,
    status: readText,
    deadline_payment: readText,
    payment_midtrans: readText,
  }),
);
