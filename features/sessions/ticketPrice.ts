import type { AdPrice } from '@/core/api/records/adAdditionalData';
import type { Voucher } from '@/core/api/records/voucher';

type SessionPrice = Partial<Pick<AdPrice, 'currency' | 'normal_price' | 'discount_price' | 'discount'>>;

interface TicketPrice {
  currency: string;
  /** Before any discount. */
  listPrice?: number;
  /** What is asked for without a voucher. */
  asked?: number;
  /** The listing's own discount, as it is shown. */
  listDiscount: string;
  /** What is left to pay. Missing while nobody knows the price, or what the voucher is worth; so is everything below. */
  toPay?: number;
  /** What the voucher takes off. */
  off?: number;
  /** All discounts together, such as "82.5%". */
  discount?: string;
  /** What the member pays less than the list price. */
  saving?: number;
}

/** What a seat costs. Nothing is rounded. */
export function ticketPrice(price: SessionPrice = {}, voucher?: Pick<Voucher, 'amount_discount'>): TicketPrice {
  const { currency = '', normal_price: listPrice, discount_price: asked, discount: listDiscount = '' } = price;
  const known = { currency, listPrice, asked, listDiscount };
  if (asked === undefined) return known;
  const savingAt = (toPay: number) => (listPrice === undefined ? undefined : listPrice - toPay);
  if (!voucher) return { ...known, toPay: asked, discount: listDiscount, saving: savingAt(asked) };
  if (voucher.amount_discount === undefined) return known;
  const toPay = (asked * (100 - voucher.amount_discount)) / 100;
  const saving = savingAt(toPay);
  return { ...known, toPay, off: asked - toPay, discount: listPrice && saving !== undefined ? `${(saving * 100) / listPrice}%` : '', saving };
}
