import { isAccepted } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { checkVoucher } from '@/core/services/vouchers/checkVoucher';
import type { VoucherPurchase } from '@/core/services/vouchers/checkVoucher';

export interface AppliedVoucher {
  typed: string;
  /** The accepted code and what it takes off, in percent. Neither is there without the other. */
  applied?: { code: string; discount: number };
  /** The code whose check is under way. */
  checking?: string;
}

export const NOTHING_APPLIED: AppliedVoucher = { typed: '' };

type Purchase = Pick<VoucherPurchase, 'premium_type'>;

/**
 * The voucher of the older purchases: it is ordered by its code, which leaves the field once it holds, so that another can
 * be typed beside it. Only the newest check counts.
 */
export function appliedVoucher(onChange: (entry: AppliedVoucher) => void) {
  let entry = NOTHING_APPLIED;
  let requestId = 0;
  const show = (next: AppliedVoucher) => {
    entry = next;
    onChange(next);
  };
  const apply = async (code: string, purchase: Purchase) => {
    requestId += 1;
    const own = requestId;
    show(code ? { ...entry, checking: code } : { typed: entry.typed });
    if (!code) return;
    const response = await checkVoucher(code, { type: 'premium_user', ...purchase });
    if (own !== requestId) return;
    if (isAccepted(response) && response.result) {
      const typed = entry.typed.trim() === code ? '' : entry.typed;
      show({ typed, applied: { code, discount: response.result.amount_discount ?? 0 } });
    } else {
      // The code that was accepted before still counts.
      show({ ...entry, typed: entry.typed || code, checking: undefined });
      alertMessage(null, response.message);
    }
  };
  return {
    type: (typed: string) => show({ ...entry, typed }),
    apply: (purchase: Purchase) => apply(entry.typed.trim(), purchase),
    /** For another purchase. */
    checkAnew: (purchase: Purchase) => {
      const code = entry.checking ?? entry.applied?.code;
      if (!code) return;
      show({ typed: entry.typed });
      void apply(code, purchase);
    },
    remove: () => show({ ...entry, applied: undefined }),
    /** The screen is gone: nobody waits for the answer, or for word of its absence. */
    stop: () => {
      requestId += 1;
    },
  };
}
