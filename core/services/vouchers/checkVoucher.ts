import { getSubscriptionVoucher } from '@/core/api/endpoints/vouchers';
import { mapResult } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { Voucher } from '@/core/api/records/voucher';
import { sendRequest } from '@/core/api/sendRequest';

/** The purchase for which a voucher code is checked. */
export type VoucherPurchase = Omit<Parameters<typeof getSubscriptionVoucher>[0], 'voucher_code'>;

/**
 * Checks a voucher code and loads its discount for a purchase. If the `result` of the response is `undefined`, the code
 * can't be used.
 */
export async function checkVoucher(voucher_code: string, purchase: VoucherPurchase): Promise<ApiResult<Voucher | undefined>> {
  const response = await sendRequest(getSubscriptionVoucher, { voucher_code, ...purchase });
  // Check `status`, too. If the service refuses a voucher, the response may still have the `code` of an accepted request, but
  // its `status` isn't "success".
  const isUsable = (response.status ?? 'success') === 'success';
  // The response may not contain the voucher's code. So add the code, because the purchase needs it.
  return mapResult(response, (voucher) => voucher && (isUsable ? { ...voucher, voucher_code } : undefined));
}
