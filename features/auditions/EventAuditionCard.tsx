import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GUN_METAL, PALE_BLUE, PALE_LIGHT_BLUE_TWO, NAVY_DARK, SHIP_GREY, SHIP_GREY_CALM, WHITE50 } from '@/core/util/colors';
import { WP05, WP1, WP2, WP20, WP3, WP30, WP4, WP40, WP5, WP50 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Badge } from '@/ui/kit/layout/Badge';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';
import { EVENT_LABEL } from '@/ui/widgets/cards/listingLabels';
import { ListingPicture } from '@/ui/widgets/cards/ListingPicture';

import { cardBadge, cardLine, hasEnded, isEvent } from './auditionState';

const ENDED = 'Telah Berakhir';

interface Props {
  /** `undefined` while loading. The card then shows a skeleton. */
  ads?: AdRecord;
  /** Draws a line between this card and the one above it. */
  line?: boolean;
  /** Set this in the list of past events. The card then always shows "Telah Berakhir" (has ended). */
  expiredSection?: boolean;
}

const SKELETON = [
  { position: 'absolute', left: 0, top: 0, width: WP30, height: WP30, borderRadius: 6 },
  ...[WP20, WP50, WP40, WP30].map((width) => ({ width, height: WP4, marginLeft: WP30 + WP3, marginTop: WP1, marginBottom: WP2 })),
] as const;

/** A card with the poster and the main facts of an event or audition. The list around the card handles taps. */
export function EventAuditionCard({ ads, line = false, expiredSection = false }: Props) {
  if (!ads) return <Skeleton layout={SKELETON} containerStyle={styles.card} />;
  const info = cardLine(ads);
  const location = ads.additional_data.location?.name;
  return (
    <View style={[styles.card, line && styles.line]}>
      <View style={styles.row}>
        <ListingPicture
          image={ads.image}
          width={WP30}
          label={expiredSection ? '' : cardBadge(ads)}
          {...(isEvent(ads) && EVENT_LABEL)}
          labelBottom={!expiredSection && hasEnded(ads) ? ENDED : ''}
          overlay={expiredSection && <View style={[StyleSheet.absoluteFill, styles.veil]} />}
        />
        <View style={styles.texts}>
          {location ? (
            <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
              {upperFirst(location)}
            </Text>
          ) : null}
          <Text numberOfLines={2} size="mini" weight={500} lineHeight={WP5} color={GUN_METAL}>
            {upperFirst(ads.title)}
          </Text>
          {expiredSection ? (
            <Badge color={PALE_LIGHT_BLUE_TWO} textColor={NAVY_DARK} textSize="tiny" padding={[WP05, WP2]} style={styles.pill}>
              {ENDED}
            </Badge>
          ) : info ? (
            <View style={styles.info}>
              <Icon
                type="MaterialCommunityIcons"
                name={isEvent(ads) ? 'calendar-blank' : 'medal'}
                size="mini"
                color={SHIP_GREY_CALM}
              />
              <Text numberOfLines={2} size="xmini" color={SHIP_GREY} style={styles.infoText}>
                {info}
              </Text>
            </View>
          ) : null}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: WP30 + 2 * WP4, marginHorizontal: WP4, paddingVertical: WP4 },
  line: { borderTopWidth: 1, borderTopColor: PALE_BLUE },
  row: { flexDirection: 'row', gap: WP3 },
  texts: { flex: 1, gap: WP1 },
  veil: { backgroundColor: WHITE50 },
  pill: { alignSelf: 'flex-start', marginTop: WP1 },
  info: { flexDirection: 'row', gap: WP1 },
  infoText: { flex: 1 },
});
