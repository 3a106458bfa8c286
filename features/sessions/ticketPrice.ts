import type { AdPrice } from '@/core/api/records/adAdditionalData';
import type { Voucher } from '@/core/api/records/voucher';

type SessionPrice = Partial<Pick<AdPrice, 'currency' | 'normal_price' | 'discount_price' | 'discount'>>;

interface TicketPrice {
  currency: string;
  /** Before any discount. */
  listPrice?: number;
  /** What is asked for without a voucher. */
  price?: number;
  /** The listing's own discount, as it is shown. */
  listDiscount: string;
  /** What is left to pay. Missing while nobody knows the price, or what the voucher is worth; so is everything below. */
  amountDue?: number;
  /** What the voucher takes off. */
  voucherDiscount?: number;
  /** All discounts together, such as "82.5%". */
  discount?: string;
  /** What the member pays less than the list price. */
  totalSaving?: number;
}

/** What a seat costs. Nothing is rounded. */
export function ticketPrice(sessionPrice: SessionPrice = {}, voucher?: Pick<Voucher, 'amount_discount'>): TicketPrice {
  const { currency = '', normal_price: listPrice, discount_price: price, discount: listDiscount = '' } = sessionPrice;
  const base = { currency, listPrice, price, listDiscount };
  if (price === undefined) return base;
  const savingWith = (amountDue: number) => (listPrice === undefined ? undefined : listPrice - amountDue);
  if (!voucher) return { ...base, amountDue: price, discount: listDiscount, totalSaving: savingWith(price) };
  if (voucher.amount_discount === undefined) return base;
  const amountDue = (price * (100 - voucher.amount_discount)) / 100;
  const totalSaving = savingWith(amountDue);
  return {
    ...base,
    amountDue,
    voucherDiscount: price - amountDue,
    discount: listPrice && totalSaving !== undefined ? `${(totalSaving * 100) / listPrice}%` : '',
    totalSaving,
  };
}
