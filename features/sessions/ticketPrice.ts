import type { AdPrice } from '@/core/api/records/adAdditionalData';
import type { Voucher } from '@/core/api/records/voucher';

const NO_PRICE: Pick<AdPrice, 'currency' | 'normal_price' | 'discount_price' | 'discount'> = {
  currency: '', normal_price: 0, discount_price: 0, discount: '',
};

interface TicketPrice {
  currency: string;
  /** Before any discount. */
  listPrice: number;
  /** What is asked for without a voucher. */
  asked: number;
  /** The listing's own discount, as it is shown. */
  listDiscount: string;
  /** What is left to pay. Missing while nobody knows what the voucher is worth, as everything below. */
  toPay?: number;
  /** What the voucher takes off. */
  off?: number;
  /** All discounts together, such as "82.5%". */
  discount?: string;
  /** What the member pays less than the list price. */
  saving?: number;
}

/** What a seat costs. Nothing is rounded. */
export function ticketPrice(price: typeof NO_PRICE = NO_PRICE, voucher?: Pick<Voucher, 'amount_discount'>): TicketPrice {
  const { currency, normal_price: listPrice, discount_price: asked, discount: listDiscount } = price;
  const known = { currency, listPrice, asked, listDiscount };
  if (!voucher) return { ...known, toPay: asked, discount: listDiscount, saving: listPrice - asked };
  if (voucher.amount_discount === undefined) return known;
  const toPay = (asked * (100 - voucher.amount_discount)) / 100;
  const saving = listPrice - toPay;
  return { ...known, toPay, off: asked - toPay, discount: listPrice ? `${(saving * 100) / listPrice}%` : '', saving };
}
