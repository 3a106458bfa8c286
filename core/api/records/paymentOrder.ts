import { listOf, readJsonFields, readNumber, readText, recordOf } from '@/core/util/read';

/** The response to an order. */
export interface PlacedOrder {
  /** The URL of the payment page. Empty if there is nothing left to pay. */
  redirect_payment: string;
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

/** If an order was sent without a payment method, the service uses the field `payment_midtrans` for the payment page. */
export function readPlacedOrder(value: unknown): PlacedOrder {
  const { redirect_payment: page, payment_midtrans: otherPage } = readJsonFields(value);
  return { redirect_payment: readText(page) || readText(otherPage) };
}

export const hasPaymentPage = ({ result }: { result: unknown }): boolean => readPlacedOrder(result).redirect_payment !== '';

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
