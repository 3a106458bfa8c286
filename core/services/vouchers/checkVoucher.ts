import { sendRequest } from '@/core/api/sendRequest';
import { getSubscriptionVoucher } from '@/core/api/endpoints/membership';
import { mapResult } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { Voucher } from '@/core/api/records/voucher';

/** What a code is checked for. */
export type VoucherPurchase = Omit<Parameters<typeof getSubscriptionVoucher>[0], 'voucher_code'>;

/** Asks what a code is worth for a purchase. An accepted answer without a voucher says that it can't be used. */
export async function checkVoucher(voucher_code: string, purchase: VoucherPurchase): Promise<ApiResult<Voucher | undefined>> {
  const response = await sendRequest(getSubscriptionVoucher, { voucher_code, ...purchase });
  // Some refusals stand here alone.
  const isUsable = (response.status ?? 'success') === 'success';
  return mapResult(response, (voucher) => (isUsable ? voucher : undefined));
}
