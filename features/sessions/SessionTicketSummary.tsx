import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import type { Voucher } from '@/core/api/records/voucher';
import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { thousandSeparator } from '@/core/util/money';
import { WP05, WP1, WP2, WP20, WP3, WP4 } from '@/core/util/sizes';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';
import { HorizontalLine } from '@/ui/kit/layout/HorizontalLine';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import { sessionStart } from './sessionStart';
import { ticketPrice } from './ticketPrice';

interface Props {
  ads: AdRecord;
  voucher?: Voucher;
}

/** The session that the member registers for, and its price. */
export function SessionTicketSummary({ ads, voucher }: Props) {
  const { currency, listPrice, price, listDiscount, amountDue, voucherDiscount } = ticketPrice(
    ads.additional_data.price,
    voucher,
  );
  const start = sessionStart(ads, 'dddd, DD MMM YYYY | HH:mm');
  return (
    <View>
      <View style={styles.session}>
        <Image source={{ uri: ads.image }} size={WP20} imageStyle={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} weight={500} color={GUN_METAL}>
            {ads.title}
          </Text>
          <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
            {speakerDisplayName(ads.speaker)}
          </Text>
          {start ? (
            <View style={styles.date}>
              <Icon centered name="calendar-month" type="MaterialCommunityIcons" size="mini" color={SHIP_GREY} />
              <Text size="xmini" color={SHIP_GREY} style={styles.shrinking}>
                {`${start} WIB`}
              </Text>
            </View>
          ) : null}
        </View>
      </View>
      <HorizontalLine />
      {listDiscount !== '0%' && price !== undefined && (
        <>
          <View style={styles.row}>
            <Text size="mini" color={SHIP_GREY} style={styles.shrinking}>
              {`1 tiket${listDiscount && ` (diskon ${listDiscount})`}`}
            </Text>
            <View style={styles.prices}>
              {listPrice !== undefined && (
                <Text size="xmini" color={SHIP_GREY} style={styles.struck}>
                  {`${currency} ${thousandSeparator(listPrice)}`}
                </Text>
              )}
              <Text size="mini" color={GUN_METAL}>
                {price}
              </Text>
            </View>
          </View>
          <HorizontalLine />
        </>
      )}
      {voucherDiscount !== undefined && (
        <>
          <View style={styles.row}>
            <Text size="mini" color={SHIP_GREY}>
              Voucher
            </Text>
            <Text size="mini" color={GUN_METAL}>
              {`-${thousandSeparator(voucherDiscount)}`}
            </Text>
          </View>
          <HorizontalLine />
        </>
      )}
      {amountDue !== undefined && (
        <View style={styles.row}>
          <Text size="mini" weight={500} color={GUN_METAL}>
            Total pembayaran
          </Text>
          <Text weight={600} color={GUN_METAL}>
            {amountDue === 0 ? 'FREE ACCESS' : `${currency} ${thousandSeparator(amountDue)}`}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  session: { flexDirection: 'row', gap: WP3, padding: WP4 },
  picture: { borderRadius: 6 },
  texts: { flex: 1, gap: WP05 },
  date: { flexDirection: 'row', alignItems: 'center', gap: WP1 },
  shrinking: { flexShrink: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: WP3,
    paddingHorizontal: WP4,
    paddingVertical: WP3,
  },
  prices: { flexDirection: 'row', alignItems: 'center', gap: WP2 },
  struck: { textDecorationLine: 'line-through' },
});
