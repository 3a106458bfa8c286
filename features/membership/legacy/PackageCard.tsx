import { StyleSheet, View } from 'react-native';

import type { PremiumPackage } from '@/core/api/records/settingValues';
import { DARK_INDIGO, GUN_METAL, PALE_BLUE_TWO, PUMPKIN, RED_GOOGLE, SHIP_GREY, WHITE, WHITE20 } from '@/core/util/colors';
import { currencyFormatter } from '@/core/util/money';
import { WP15, WP2, WP20, WP4 } from '@/core/util/sizes';
import { isAndroid } from '@/core/util/system';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

import { isMaestro } from './packageNames';

const VARIANTS = {
  plain: { background: WHITE, border: WHITE, line: PALE_BLUE_TWO, name: GUN_METAL, text: SHIP_GREY, tick: RED_GOOGLE },
  maestro: { background: DARK_INDIGO, border: PUMPKIN, line: WHITE20, name: PUMPKIN, text: WHITE, tick: PUMPKIN },
} as const;

/**
 * The normal price of a live session. The Maestro package includes such a session, so the last row on the card of this
 * package shows the price crossed out.
 */
const SESSION_PRICE = 'IDR 350.000';

/** A card with the benefits and the price of a package. */
export const PackageCard = ({ package_name: name, benefit, currency_price: currency, price }: PremiumPackage) => {
  const isTop = isMaestro(name);
  const variant = isTop ? VARIANTS.maestro : VARIANTS.plain;
  const line = { borderTopWidth: 1, borderTopColor: variant.line };
  return (
    <View style={[styles.card, { backgroundColor: variant.background, borderColor: variant.border }]}>
      <Text centered size="large" weight={500} color={variant.name}>
        {`${name.toUpperCase()}${isTop ? ' Limited Offer' : ''}`}
      </Text>
      <View style={styles.table}>
        <View style={styles.row}>
          {['Features', 'Free', 'Premium'].map((title, index) => (
            <Text
              key={title}
              centered={index > 0}
              maxFontSizeMultiplier={1.1}
              size="tiny"
              weight={500}
              color={variant.text}
              style={[styles.feature, styles.free, styles.premium][index]}
            >
              {title}
            </Text>
          ))}
        </View>
        {benefit.map((one, index) => {
          const isLast = isTop && index === benefit.length - 1;
          return (
            <View key={one.name} style={[styles.row, line]}>
              <Text size="xmini" weight={isLast ? 500 : 300} color={variant.text} style={styles.feature}>
                {one.name}
              </Text>
              <View style={styles.free}>
                {isLast && isAndroid ? (
                  <Text centered size="tiny" color={variant.text} style={styles.former}>
                    {SESSION_PRICE}
                  </Text>
                ) : (
                  <Icon centered name="minus" type="MaterialCommunityIcons" color={variant.text} />
                )}
              </View>
              <View style={styles.premium}>
                <Icon centered name="check" type="MaterialCommunityIcons" color={variant.tick} />
              </View>
            </View>
          );
        })}
      </View>
      {isAndroid && (
        <Text centered size="large" weight={500} color={variant.name}>
          {`${currency} ${currencyFormatter(price)}`}
          <Text size="mini" color={variant.text}>
            /month
          </Text>
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { flex: 1, gap: WP4, padding: WP4, borderWidth: 2, borderRadius: 12 },
  table: { flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 36, paddingVertical: WP2 },
  feature: { flex: 1 },
  free: { width: WP20 },
  premium: { width: WP15 },
  former: { textDecorationLine: 'line-through' },
});
