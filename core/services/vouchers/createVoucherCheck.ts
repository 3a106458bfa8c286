import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { Voucher } from '@/core/api/records/voucher';

import { alertMessage } from '../alerts/alertMessage';

import { checkVoucher } from './checkVoucher';
import type { VoucherPurchase } from './checkVoucher';

export interface VoucherEntry {
  /** The text in the input field. */
  code: string;
  isChecking: boolean;
  /** `undefined` until the code was checked. */
  isValid?: boolean;
  /** Only set if the code can be used. */
  voucher?: Voucher;
  /** True if `voucher` was accepted, but a later check got no response. By then, the purchase may have changed. */
  isUnconfirmed?: boolean;
  /** The service's message if the code can't be used. */
  refusal?: string;
}

export const NO_VOUCHER: VoucherEntry = { code: '', isChecking: false };

/**
 * Stores the voucher code that the member has entered, and checks how much it is worth for the current purchase. If the
 * member changes the code, the old result is removed until the next check.
 */
export function createVoucherCheck(onChange: (entry: VoucherEntry) => void, initialEntry = NO_VOUCHER) {
  let entry = initialEntry;
  /** Increases with each change, so that only the response to the latest check is used. */
  let requestId = 0;
  const show = (next: VoucherEntry) => {
    entry = next;
    onChange(next);
  };
  const type = (code: string) => {
    requestId += 1;
    show({ ...NO_VOUCHER, code });
  };
  /**
   * Resolves with true if the code can be used. Also call this after the purchase has changed, for example its duration. If
   * there is no response, a voucher that was accepted before is kept.
   */
  const check = async (purchase: VoucherPurchase): Promise<boolean> => {
    // Remove spaces around the code, because some keyboards add a space after a completed word.
    const code = entry.code.trim();
    if (!code) return false;
    requestId += 1;
    const ownRequestId = requestId;
    show({ ...entry, isChecking: true });
    const response = await checkVoucher(code, purchase);
    if (ownRequestId !== requestId) return false;
    if (outcomeOf(response) === 'none') {
      show({ ...entry, isChecking: false, isUnconfirmed: entry.voucher !== undefined });
      alertMessage();
      return false;
    }
    const voucher = isAccepted(response) ? response.result : undefined;
    show({ ...NO_VOUCHER, code, isValid: voucher !== undefined, voucher, refusal: voucher ? undefined : response.message });
    return voucher !== undefined;
  };
  return {
    type,
    check,
    /** Sets the voucher's discount, in percent. Call this if the voucher in `initialEntry` has no discount yet. */
    setDiscount: (amount_discount: number) => {
      if (entry.voucher) show({ ...entry, voucher: { ...entry.voucher, amount_discount } });
    },
    /** Marks the code as invalid. Call this if the service refuses a voucher that counted as valid before. */
    markUnusable: () => {
      requestId += 1;
      show({ ...NO_VOUCHER, code: entry.code, isValid: false });
    },
    /** Ignores the response to a running check. Call this when the screen is closed. */
    stop: () => {
      requestId += 1;
    },
  };
}
