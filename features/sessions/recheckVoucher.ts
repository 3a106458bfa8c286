import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import type { Voucher } from '@/core/api/records/voucher';
import { checkVoucher } from '@/core/services/vouchers/checkVoucher';
import type { VoucherPurchase } from '@/core/services/vouchers/checkVoucher';

/**
 * The reason why the member can't continue with a voucher:
 * - "registered": the member already has a seat in this session.
 * - "refused": the service no longer accepts the voucher.
 * - "unknown": a response is missing, so the member can try again.
 */
export type VoucherProblem = 'registered' | 'refused' | 'unknown';

/** Contains either the voucher with its current discount, or a problem. */
interface RecheckedVoucher {
  /** `amount_discount` is `undefined` if the service hasn't confirmed the discount. */
  voucher?: Voucher;
  problem?: VoucherProblem;
}

/**
 * Checks again whether a voucher is still valid. If the service doesn't accept the voucher, calls `loadSession` to find out
 * whether the member already has a seat. `loadSession` must resolve with `undefined` if the session can't be loaded.
 */
export async function recheckVoucher(
  voucher: Voucher,
  purchase: VoucherPurchase,
  loadSession: () => Promise<AdRecord | undefined>,
): Promise<RecheckedVoucher> {
  const response = await checkVoucher(voucher.voucher_code, purchase);
  if (isAccepted(response) && response.result) {
    const { amount_discount, token_voucher } = response.result;
    return { voucher: { ...voucher, amount_discount, token_voucher } };
  }
  // If the response to an earlier registration was lost, the member already has a seat, and the voucher was used for it.
  const session = await loadSession();
  if (!session) return { problem: 'unknown' };
  if (session.user_joined) return { problem: 'registered' };
  // The service has already issued a token for this voucher. The registration sends this token, so the member can still use the
  // voucher.
  if (voucher.token_voucher) return { voucher: { ...voucher, amount_discount: undefined } };
  return { problem: outcomeOf(response) === 'none' ? 'unknown' : 'refused' };
}
