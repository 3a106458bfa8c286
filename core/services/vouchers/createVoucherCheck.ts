import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { Voucher } from '@/core/api/records/voucher';

import { alertMessage } from '../alerts/alertMessage';

import { checkVoucher } from './checkVoucher';
import type { VoucherPurchase } from './checkVoucher';

export interface VoucherEntry {
  /** The text in the input field. */
  code: string;
  isChecking: boolean;
  /** Only set if the code can be used. */
  voucher?: Voucher;
  /** The service's message if the code can't be used. Empty if the service gives no reason. */
  refusal?: string;
}

export const NO_VOUCHER: VoucherEntry = { code: '', isChecking: false };

/**
 * Stores the voucher code that the member has entered, and checks how much it is worth for the current purchase. If the
 * member changes the code, the old result is removed until the next check.
 */
export function createVoucherCheck(onChange: (entry: VoucherEntry) => void, initialEntry = NO_VOUCHER) {
  let entry = initialEntry;
  const show = (next: VoucherEntry) => {
    entry = next;
    onChange(next);
  };
  return {
    type: (code: string) => show({ ...NO_VOUCHER, code }),
    /** Also call this after the purchase has changed, for example its duration. Does nothing if no code was entered. */
    check: async (purchase: VoucherPurchase): Promise<void> => {
      // Remove spaces around the code, because some keyboards add a space after a completed word.
      const code = entry.code.trim();
      if (!code) return;
      const checked = { ...entry, isChecking: true };
      show(checked);
      const response = await checkVoucher(code, purchase);
      // Ignore the response if the member has changed the code or started another check.
      if (entry !== checked) return;
      if (outcomeOf(response) === 'none') {
        show({ ...entry, isChecking: false });
        alertMessage();
      } else if (isAccepted(response) && response.result) {
        // Only the response to the claim of a reward contains `feature`, so keep it.
        show({ code, isChecking: false, voucher: { feature: entry.voucher?.feature, ...response.result } });
      } else {
        show({ code, isChecking: false, refusal: response.message ?? '' });
      }
    },
  };
}
