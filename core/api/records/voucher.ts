import { isFields, listOf, optional, readId, readNumber, readText, readTexts, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** How a voucher is shown. */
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
  /** What a member may type. */
  voucher_code: string;
  /** "maestro_voucher", "velumo_connect" or "free_trial" */
  voucher_category: string;
  settings: VoucherSettings;
  /** In percent. This and the token come with a check of the code, and with a claimed session. */
  amount_discount?: number;
  /** Stands for the voucher in an order. */
  token_voucher?: string;
  /** The reward that it was claimed for. */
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

/** One voucher, also where it is sent as a list of one; nothing where there is none. */
export function readVoucher(value: unknown): Voucher | undefined {
  const voucher: unknown = Array.isArray(value) ? value[0] : value;
  return isFields(voucher) && Object.keys(voucher).length ? readVoucherFields(voucher) : undefined;
}
