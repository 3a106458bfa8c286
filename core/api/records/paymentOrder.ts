import { listOf, readNumber, readText, recordOf } from '@/core/util/read';

/** The response to an order. Which URL counts depends on whether the order was sent with a payment method. */
export interface PlacedOrder {
  /** The URL of the payment page, if the order was sent with a payment method. Empty if there is nothing left to pay. */
  redirect_payment: string;
  /**
   * The URL of the payment page, if the order was sent without a payment method. For such an order, ignore `redirect_payment`,
   * even if it contains a URL. Normally empty, because the app only sends such an order if a voucher covers the whole price.
   */
  payment_midtrans: string;
}

/** An order in the member's payment history. */
export interface PaymentHistoryItem {
  order_id: string;
  created_at: string;
  item_name: string;
  price_after_discount: number;
  /** The status as text, such as "Menunggu Pembayaran" (waiting for payment). */
  status: string;
  /** Empty if there is no deadline. */
  deadline_payment: string;
  /** The URL of the payment page. Empty if there is nothing to pay. */
  payment_midtrans: string;
}

export const readPlacedOrder = recordOf<PlacedOrder>({ redirect_payment: readText, payment_midtrans: readText });

export const hasPaymentPage = ({ result }: { result: unknown }): boolean => Object.values(readPlacedOrder(result)).some(Boolean);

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
