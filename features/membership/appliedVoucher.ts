import { ask } from '@/core/api/ask';
import { getSubscriptionVoucher } from '@/core/api/endpoints/membership';
import { isAccepted } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';

export interface VoucherEntry {
  typed: string;
  /** The accepted code and what it takes off, in percent. Neither is there without the other. */
  applied?: { code: string; discount: number };
  /** The code whose check is under way. */
  checking?: string;
}

export const NOTHING_APPLIED: VoucherEntry = { typed: '' };

type Purchase = Pick<Parameters<typeof getSubscriptionVoucher>[0], 'premium_type'>;

/** The voucher of the older purchases, which is applied by its code. Only the newest check counts. */
export function appliedVoucher(onChange: (entry: VoucherEntry) => void) {
  let entry = NOTHING_APPLIED;
  let turn = 0;
  const show = (next: VoucherEntry) => {
    entry = next;
    onChange(next);
  };
  const apply = async (code: string, purchase: Purchase) => {
    turn += 1;
    const own = turn;
    show({ typed: entry.typed, checking: code || undefined });
    if (!code) return;
    const answer = await ask(getSubscriptionVoucher, { voucher_code: code, type: 'premium_user', ...purchase });
    if (own !== turn) return;
    // A code that can't be used may be refused here alone.
    if (isAccepted(answer) && (answer.status ?? 'success') === 'success') {
      const typed = entry.typed.trim() === code ? '' : entry.typed;
      show({ typed, applied: { code, discount: answer.result?.amount_discount ?? 0 } });
    } else {
      show({ typed: entry.typed || code });
      alertMessage(null, answer.message);
    }
  };
  return {
    type: (typed: string) => show({ ...entry, typed }),
    apply: (purchase: Purchase) => apply(entry.typed.trim(), purchase),
    /** For another purchase. */
    checkAnew: (purchase: Purchase) => {
      const code = entry.applied?.code ?? entry.checking;
      if (code) void apply(code, purchase);
    },
    remove: () => show({ typed: entry.typed }),
    /** The screen is gone: nobody waits for the answer, or for word of its absence. */
    stop: () => {
      turn += 1;
    },
  };
}
