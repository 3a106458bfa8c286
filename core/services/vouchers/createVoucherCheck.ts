import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { Voucher } from '@/core/api/records/voucher';

import { alertMessage } from '../alerts/alertMessage';
import { checkVoucher } from './checkVoucher';
import type { VoucherPurchase } from './checkVoucher';

export interface VoucherEntry {
  /** As it stands in the field. */
  code: string;
  isChecking: boolean;
  /** Whether the code may be used; missing until it was checked. */
  isValid?: boolean;
  /** What the code stands for, while it may be used. */
  voucher?: Voucher;
  /** Why it may not, in the service's words. */
  refusal?: string;
}

export const NO_VOUCHER: VoucherEntry = { code: '', isChecking: false };

/** A typed code and what it is worth for the purchase at hand. Whatever changes either makes it worth nothing until the next check. */
export function createVoucherCheck(onChange: (entry: VoucherEntry) => void, first = NO_VOUCHER) {
  let entry = first;
  /** Counts the changes: only the newest check's answer is taken. */
  let requestId = 0;
  const show = (next: VoucherEntry) => {
    entry = next;
    onChange(next);
  };
  const type = (code: string) => {
    requestId += 1;
    show({ ...NO_VOUCHER, code });
  };
  const check = async (purchase: VoucherPurchase) => {
    // Keyboards that complete a word put a blank after it.
    const code = entry.code.trim();
    if (!code) return;
    requestId += 1;
    const own = requestId;
    show({ ...entry, isChecking: true });
    const response = await checkVoucher(code, purchase);
    if (own !== requestId) return;
    if (outcomeOf(response) === 'none') {
      show({ ...entry, isChecking: false });
      alertMessage();
      return;
    }
    const voucher = isAccepted(response) ? response.result : undefined;
    show({ ...NO_VOUCHER, code, isValid: voucher !== undefined, voucher, refusal: voucher ? undefined : response.message });
  };
  return {
    type,
    check,
    /** For another purchase. */
    checkAnew: (purchase: VoucherPurchase) => {
      type(entry.code);
      return check(purchase);
    },
    /** For a voucher that came without its worth: what it takes off, in percent. */
    learnWorth: (amount_discount: number) => {
      if (entry.voucher) show({ ...entry, voucher: { ...entry.voucher, amount_discount } });
    },
    /** It turned out that the code can't be used. */
    refuse: () => {
      requestId += 1;
      show({ ...NO_VOUCHER, code: entry.code, isValid: false });
    },
    /** The screen is gone: nobody waits for the answer, or for word of its absence. */
    stop: () => {
      requestId += 1;
    },
  };
}
