import type { AdPrice } from '@/core/api/records/adAdditionalData';
import type { Voucher } from '@/core/api/records/voucher';

type SessionPrice = Partial<Pick<AdPrice, 'currency' | 'normal_price' | 'discount_price' | 'discount'>>;

interface TicketPrice {
  currency: string;
  /** The price before any discount. */
  listPrice?: number;
  /** The price without a voucher. */
  price?: number;
  /** The session's own discount as text, e.g. "20%". */
  listDiscount: string;
  /**
   * The price that the member has to pay. This field and all fields below are `undefined` if the price or the voucher's
   * discount is unknown.
   */
  amountDue?: number;
  /** The amount by which the voucher reduces the price. */
  voucherDiscount?: number;
  /** The total of all discounts, e.g. "82.5%". */
  discount?: string;
  /** The difference between `listPrice` and `amountDue`. */
  totalSaving?: number;
}

/** Calculates the price of a seat in a live session. A price that is reduced by a voucher is rounded to a whole amount. */
export function ticketPrice(sessionPrice: SessionPrice = {}, voucher?: Pick<Voucher, 'amount_discount'>): TicketPrice {
  const { currency = '', normal_price: listPrice, discount_price: price, discount: listDiscount = '' } = sessionPrice;
  const base = { currency, listPrice, price, listDiscount };
  if (price === undefined) return base;
  const savingWith = (amountDue: number) => (listPrice === undefined ? undefined : listPrice - amountDue);
  if (!voucher) return { ...base, amountDue: price, discount: listDiscount, totalSaving: savingWith(price) };
  if (voucher.amount_discount === undefined) return base;
  const amountDue = Math.round((price * (100 - voucher.amount_discount)) / 100);
  const totalSaving = savingWith(amountDue);
  return {
    ...base,
    amountDue,
    voucherDiscount: price - amountDue,
    discount: listPrice && totalSaving !== undefined ? `${Number(((totalSaving * 100) / listPrice).toFixed(2))}%` : '',
    totalSaving,
  };
}
