import { StyleSheet, View } from 'react-native';

import { GUN_METAL, SHIP_GREY, SILVER } from '@/core/util/colors';
import { formatDate } from '@/core/util/dateText';
import { dayjs } from '@/core/util/dayjs';
import { currencyFormatter } from '@/core/util/money';
import { WP1, WP2, WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

import type { PricedDuration } from './DurationPicker';

interface Props extends Pick<PricedDuration, 'name' | 'months' | 'price'> {
  currency: string;
  /** In percent. */
  discount: number;
  /** The first day of the membership. Default: today. */
  startDate?: Date;
  onRemoveDiscount: () => void;
}

const dateOf = (date: Date) => formatDate(date, 'DD/MM/YYYY');

/** Shows what the member pays, the discount of the voucher, and the first and last day of the membership. */
export function PurchaseAmount({ name, months, price, currency, discount, startDate = new Date(), onRemoveDiscount }: Props) {
  const end = dayjs(startDate).add(months, 'month').toDate();
  return (
    <View style={styles.amount}>
      <Text size="mini" color={SHIP_GREY}>
        Amount to be paid
      </Text>
      {discount > 0 && (
        <View style={styles.row}>
          <Text size="mini" color={SHIP_GREY} style={styles.fullPrice}>
            {`${currency} ${price}`}
          </Text>
          <Touchable accessibilityLabel={`Hapus voucher, Disc. ${discount}%`} onPress={onRemoveDiscount} style={styles.badge}>
            <Text size="xmini" color={GUN_METAL}>
              {`Disc. ${discount}%`}
            </Text>
            <Icon centered name="close" size="xmini" color={GUN_METAL} />
          </Touchable>
        </View>
      )}
      <Text size="massive" weight={500} color={GUN_METAL}>
        {`${currency} ${currencyFormatter(price - (price * discount) / 100)}`}
      </Text>
      <Text size="xmini" color={SHIP_GREY}>
        {`You will also get premium membership for ${name} from ${dateOf(startDate)} until ${dateOf(end)}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  amount: { gap: WP1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3 },
  fullPrice: { textDecorationLine: 'line-through' },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP1,
    paddingVertical: WP1,
    paddingHorizontal: WP2,
    borderRadius: 6,
    backgroundColor: SILVER,
  },
});
