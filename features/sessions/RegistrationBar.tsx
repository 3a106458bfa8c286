import type { AdRecord } from '@/core/api/records/adRecord';
import type { Voucher } from '@/core/api/records/voucher';
import { SHIP_GREY } from '@/core/util/colors';
import { thousandSeparator } from '@/core/util/money';
import { BottomBar } from '@/ui/kit/buttons/BottomBar';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Text } from '@/ui/kit/texts/Text';

import { ticketPrice } from './ticketPrice';

interface Props {
  ads: AdRecord;
  voucher?: Voucher;
  /** True if the member selected the voucher before choosing the session. */
  hasPreselectedVoucher: boolean;
  isEnabled: boolean;
  onSubmit: () => void;
}

/** The button that continues the registration for a session. Also shows how much the member saves. */
export function RegistrationBar({ ads, voucher, hasPreselectedVoucher, isEnabled, onSubmit }: Props) {
  const { currency, discount, totalSaving = 0 } = ticketPrice(ads.additional_data.price, voucher);
  const action = discount === '100%' ? 'Daftar Sesi Ini' : 'Pilih Metode Pembayaran';
  return (
    <BottomBar>
      <MainButton text={hasPreselectedVoucher ? 'Ikuti Sesi' : action} disabled={!isEnabled} onPress={onSubmit} />
      {totalSaving > 0 && (
        <Text centered size="xmini" color={SHIP_GREY}>
          Kamu hemat
          <Text size="xmini" weight={500} color={SHIP_GREY}>
            {` ${currency} ${thousandSeparator(totalSaving)}${discount && ` (${discount})`}`}
          </Text>
          {' dari pembelian ini'}
        </Text>
      )}
      {hasPreselectedVoucher && (
        <Text centered size="xmini" color={SHIP_GREY}>
          Voucher kamu telah aktif untuk pendaftaran sesi ini
        </Text>
      )}
    </BottomBar>
  );
}
