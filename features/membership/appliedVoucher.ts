import { isAccepted, outcomeOf } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { checkVoucher } from '@/core/services/vouchers/checkVoucher';
import type { VoucherPurchase } from '@/core/services/vouchers/checkVoucher';

type Purchase = Pick<VoucherPurchase, 'premium_type'>;

export interface AppliedVoucher {
  typed: string;
  /** The accepted voucher code, its discount in percent, and the package for which it was accepted. */
  applied?: Purchase & { code: string; discount: number };
  /** The voucher code that is being checked. */
  checking?: string;
}

export const NOTHING_APPLIED: AppliedVoucher = { typed: '' };

/**
 * Manages the voucher field of `PurchaseStep`, whose orders contain the code of the voucher. For orders that contain the
 * voucher's token, use `createVoucherCheck`.
 *
 * When the service accepts a code, the code disappears from the input field, so that the member can type another one. If
 * several checks are running, only the latest one counts.
 */
export function createAppliedVoucher(onChange: (entry: AppliedVoucher) => void) {
  let entry = NOTHING_APPLIED;
  let requestId = 0;
  const show = (next: AppliedVoucher) => {
    entry = next;
    onChange(next);
  };
  /** Resolves with true if the service has accepted the code. */
  const apply = async (code: string, purchase: Purchase): Promise<boolean> => {
    requestId += 1;
    const ownRequestId = requestId;
    show(code ? { ...entry, checking: code } : { typed: entry.typed });
    if (!code) return false;
    const response = await checkVoucher(code, { type: 'premium_user', ...purchase });
    if (ownRequestId !== requestId) return false;
    const { typed, applied } = entry;
    if (isAccepted(response) && response.result) {
      const discount = response.result.amount_discount ?? 0;
      show({ typed: typed.trim() === code ? '' : typed, applied: { ...purchase, code, discount } });
      return true;
    }
    // A voucher that was accepted before stays applied, unless the service has just refused this voucher.
    const isApplied = applied?.code === code;
    if (isApplied && outcomeOf(response) === 'none') show({ typed, applied });
    else show({ typed: typed || code, applied: isApplied ? undefined : applied });
    alertMessage(null, response.message);
    return false;
  };
  return {
    type: (typed: string) => show({ ...entry, typed }),
    apply: (purchase: Purchase) => apply(entry.typed.trim(), purchase),
    /** Checks the current voucher code again. Call this after the member has chosen another package. */
    recheck: (purchase: Purchase) => {
      const code = entry.checking ?? entry.applied?.code;
      if (code) void apply(code, purchase);
    },
    /**
     * Call this before the order. If the applied voucher was accepted for another package, checks it again. Resolves with false
     * if the order must not be sent yet. Either the check has failed, and an alert has shown the reason. Or the discount has
     * changed, and the member has to see the new price first.
     */
    confirm: async (purchase: Purchase): Promise<boolean> => {
      const { applied } = entry;
      if (!applied || applied.premium_type === purchase.premium_type) return true;
      return (await apply(applied.code, purchase)) && entry.applied?.discount === applied.discount;
    },
    remove: () => {
      // If the removed voucher is being checked again, ignore the response. Otherwise, it would apply the voucher again.
      const isChecking = entry.applied?.code === entry.checking;
      if (isChecking) requestId += 1;
      show({ ...entry, applied: undefined, checking: isChecking ? undefined : entry.checking });
    },
    /** Call this when the screen unmounts. The response of a running check is then ignored, and no error message appears. */
    stop: () => {
      requestId += 1;
    },
  };
}
