import { ask } from '@/core/api/ask';
import { getSingleVoucherDetail } from '@/core/api/endpoints/membership';
import { isAccepted, outcomeOf } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';

export interface VoucherState {
  /** As it stands in the field. */
  code: string;
  isChecking: boolean;
  /** Whether the code may be used; missing until it was checked. */
  isValid?: boolean;
  /** In percent. */
  discount: number;
  /** Stands for the code in the order. */
  token: string | null;
  refusal?: 'purchase' | 'code';
}

export const NO_VOUCHER: VoucherState = { code: '', isChecking: false, discount: 0, token: null };

const REFUSALS: Readonly<Record<string, VoucherState['refusal']>> = {
  'Voucher cannot be used': 'purchase',
  'Voucher Code is not found': 'code',
};

type Purchase = Pick<Parameters<typeof getSingleVoucherDetail>[0], 'id_user' | 'premium_type' | 'package_duration'>;

/** A typed code and what it is worth for the purchase at hand. Whatever changes either makes it worth nothing until the next check. */
export function voucherCheck(onChange: (voucher: VoucherState) => void) {
  let voucher = NO_VOUCHER;
  /** Counts the changes: only the newest check's answer is taken. */
  let turn = 0;
  const show = (next: VoucherState) => {
    voucher = next;
    onChange(next);
  };
  const type = (code: string) => {
    turn += 1;
    show({ ...NO_VOUCHER, code });
  };
  const check = async (purchase: Purchase) => {
    // Keyboards that complete a word put a blank after it.
    const code = voucher.code.trim();
    if (!code) return;
    turn += 1;
    const own = turn;
    show({ ...voucher, isChecking: true });
    const answer = await ask(getSingleVoucherDetail, { type: 'premium_user', voucher_code: code, ...purchase });
    if (own !== turn) return;
    if (outcomeOf(answer) === 'none') {
      show({ ...voucher, isChecking: false });
      alertMessage();
      return;
    }
    const accepted = isAccepted(answer) && answer.status === 'success' ? answer.result : undefined;
    show({
      ...NO_VOUCHER,
      code,
      isValid: accepted !== undefined,
      discount: accepted?.amount_discount ?? 0,
      token: accepted?.token_voucher ?? null,
      refusal: accepted ? undefined : REFUSALS[(answer.message ?? '').trim().replace(/\s+/g, ' ')],
    });
  };
  return {
    type,
    check,
    /** For another purchase. */
    checkAnew: (purchase: Purchase) => {
      type(voucher.code);
      return check(purchase);
    },
    /** The screen is gone: nobody waits for the answer, or for word of its absence. */
    stop: () => {
      turn += 1;
    },
  };
}
