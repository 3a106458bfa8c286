import type { Voucher } from '@/core/api/records/voucher';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { LinkParameters } from './linkParameters';

export interface VoucherRoutes {
  VoucherListScreen: undefined;
  /** Without `voucher`, the screen loads the voucher with the id `id_voucher_code`. */
  VoucherDetailScreen: { voucher?: Voucher; id_voucher_code?: Id };
}

export const voucherLinks: LinkParameters<VoucherRoutes> = {
  VoucherListScreen: {},
  VoucherDetailScreen: { id_voucher_code: readId },
};
