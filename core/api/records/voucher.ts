import { isFields, listOf, optional, readId, readNumber, readText, readTexts, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** The texts and the picture that are shown for a voucher. */
interface VoucherSettings {
  banner: string;
  title: string;
  subtitle: string;
  heading: string;
  description: readonly string[];
  term_conditions: readonly string[];
}

export interface Voucher {
  id_voucher_code: Id;
  /** The code that the member can enter. */
  voucher_code: string;
  /** "maestro_voucher", "velumo_connect" or "free_trial" */
  voucher_category: string;
  settings: VoucherSettings;
  /**
   * The discount in percent. Only set after the service has checked the code, or after the member has claimed the voucher as
   * a reward. The same applies to `token_voucher`.
   */
  amount_discount?: number;
  /** The app sends this token with a purchase to redeem the voucher. */
  token_voucher?: string;
  /** The type of the reward for which the member got this voucher. */
  feature?: string;
}

const readVoucherFields = recordOf<Voucher>({
  id_voucher_code: readId,
  voucher_code: readText,
  voucher_category: readText,
  settings: recordOf<VoucherSettings>({
    banner: readText,
    title: readText,
    subtitle: readText,
    heading: readText,
    description: readTexts,
    term_conditions: readTexts,
  }),
  amount_discount: optional(readNumber),
  token_voucher: optional(readText),
  feature: optional(readText),
});

export const readVouchers = listOf(readVoucherFields);

/** Reads a voucher, which the service may send as a list with one entry. Returns `undefined` if there is no voucher. */
export function readVoucher(value: unknown): Voucher | undefined {
  const voucher: unknown = Array.isArray(value) ? value[0] : value;
  return isFields(voucher) && Object.keys(voucher).length ? readVoucherFields(voucher) : undefined;
}
