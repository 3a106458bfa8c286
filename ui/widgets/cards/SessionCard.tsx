import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import {
  GUN_METAL,
  PALE_BLUE_TWO,
  PALE_GREY,
  REDDISH,
  SHIP_GREY,
  SILVER,
  TEAL,
  TOMATO,
  TOMATO_CALM50,
  WHITE,
  WHITE_MILK,
} from '@/core/util/colors';
import { isRecent } from '@/core/util/dates';
import { HP1, WP05, WP1, WP100, WP105, WP15, WP2, WP3, WP30, WP35, WP4, WP40, WP5, WP50, WP6 } from '@/core/util/sizes';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';
import { upperFirst } from '@/core/util/upperFirst';
import { Badge } from '@/ui/kit/layout/Badge';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

const NEW = require('@/assets/icons/labelNew3.png');

interface Props {
  /** The live session. Only undefined while it is being loaded. */
  ads?: AdRecord;
  loading?: boolean;
  /** If true, the card is a row of a list. If false, it is a tile that is nearly as wide as the screen. */
  new_version?: boolean;
  /** Shows a divider below a row. Not used for tiles. */
  line?: boolean;
  /** Shows the "Join" button of a tile. Not used for rows. */
  showButton?: boolean;
  isSelected?: boolean;
}

const SOLD_OUT = { text: 'Sold Out', color: SHIP_GREY, background: PALE_GREY };
const CHIPS = {
  join: { text: 'Join', color: WHITE, background: REDDISH },
  soldOut: SOLD_OUT,
  podcast: { ...SOLD_OUT, text: 'Podcast tersedia' },
} as const;

function chipOf({ status, user_joined: isJoined, available_seats: seats = 0, available_podcast: hasPodcast }: AdRecord) {
  if (status !== 'active') return hasPodcast ? CHIPS.podcast : undefined;
  if (isJoined) return undefined;
  return seats > 0 ? CHIPS.join : CHIPS.soldOut;
}

const SKELETON = [
  { width: WP50, height: WP5, marginBottom: WP2 },
  { width: WP35, height: WP5, marginBottom: WP2 },
  { width: WP40, height: WP4, marginBottom: WP2 },
  { width: WP15, height: WP6 },
];

const RowTexts = ({ ads }: { ads: AdRecord }) => {
  const chip = chipOf(ads);
  return (
    <View style={styles.texts}>
      <Text numberOfLines={2} size="small" weight={500} lineHeight={WP6} color={GUN_METAL}>
        {upperFirst(ads.title)}
      </Text>
      <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
        {upperFirst(speakerDisplayName(ads.speaker))}
      </Text>
      {chip && (
        <Badge
          color={chip.background}
          textColor={chip.color}
          textSize="tiny"
          textWeight={500}
          padding={[WP1, WP3]}
          style={styles.chip}
        >
          {chip.text}
        </Badge>
      )}
    </View>
  );
};

const Row = ({ ads, line }: Pick<Props, 'ads' | 'line'>) => (
  <View style={[styles.row, line && styles.line]}>
    <View style={[styles.picture, SHADOW_STYLE.shadowThin]}>
      {ads && <Image source={{ uri: ads.image }} size={WP30} imageStyle={styles.rounded} />}
    </View>
    {ads ? <RowTexts ads={ads} /> : <Skeleton layout={SKELETON} containerStyle={styles.texts} />}
  </View>
);

const FEW_SEATS = 3;

const TileCover = ({ ads }: { ads: AdRecord }) => (
  <>
    {/* Only a part of the square poster is visible. The poster is moved up, so that the labels don't cover its title. */}
    {ads.image !== '' && <Image source={{ uri: ads.image }} size={TILE} imageStyle={styles.poster} />}
    <View style={styles.labels}>
      {ads.available_seats === 0 && (
        <View style={styles.ribbon}>
          <Text size="tiny" weight={500} color={WHITE}>
            Full booked
          </Text>
        </View>
      )}
      {isRecent(ads.updated_at) && <Image source={NEW} size={WP15} aspectRatio={3} centered={false} fit="contain" />}
    </View>
  </>
);

const Tile = ({ ads, showButton, isSelected }: Pick<Props, 'ads' | 'showButton' | 'isSelected'>) => {
  const seats = ads?.available_seats ?? 0;
  return (
    <View style={[styles.tile, SHADOW_STYLE.shadowThin]}>
      <View style={styles.clipped}>
        <View style={styles.cover}>{ads && <TileCover ads={ads} />}</View>
        <View style={styles.about}>
          <Text numberOfLines={2} weight={500} color={GUN_METAL}>
            {ads ? ads.title : 'Velumo Connect Title'}
          </Text>
          <View style={styles.bottom}>
            <View style={styles.details}>
              <Text numberOfLines={1} size="mini" color={SHIP_GREY}>
                {ads ? speakerDisplayName(ads.speaker) : 'Speaker Name'}
              </Text>
              <Text size="xmini" weight={500} color={seats > FEW_SEATS ? TEAL : TOMATO}>
                {`${seats} seats remaining`}
              </Text>
            </View>
            {showButton && (
              <Badge
                color={ads ? TOMATO : SILVER}
                textColor={ads ? WHITE : SHIP_GREY}
                textSize="mini"
                textWeight={500}
                padding={[WP105, WP4]}
              >
                Join
              </Badge>
            )}
          </View>
        </View>
        {isSelected && (
          <View style={styles.selected}>
            <Icon
              centered
              name="check"
              type="MaterialCommunityIcons"
              size="small"
              color={WHITE}
              background="dark-circle"
              backgroundColor={TOMATO}
              style={styles.tick}
            />
          </View>
        )}
      </View>
    </View>
  );
};

/** The card of a live session. It isn't a button. Put it into a `Touchable` if a press should open the session. */
export const SessionCard = memo(
  ({ ads, loading = true, new_version: isRow = false, line = false, showButton = true, isSelected = false }: Props) => {
    const shown = loading ? undefined : ads;
    return isRow ? <Row ads={shown} line={line} /> : <Tile ads={shown} showButton={showButton} isSelected={isSelected} />;
  },
);

const TILE = WP100 - 2 * WP6;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP4, paddingVertical: WP4 },
  line: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE_TWO },
  picture: { width: WP30, height: WP30, borderRadius: 6, backgroundColor: PALE_GREY },
  rounded: { borderRadius: 6 },
  texts: { flex: 1, gap: WP1 },
  chip: { alignSelf: 'flex-start', marginTop: WP1 },
  tile: { width: TILE, alignSelf: 'center', marginVertical: HP1, borderRadius: 12, backgroundColor: WHITE },
  clipped: { borderRadius: 12, overflow: 'hidden' },
  cover: { height: WP35, backgroundColor: WHITE_MILK, overflow: 'hidden' },
  poster: { marginTop: -TILE / 10 },
  labels: { position: 'absolute', left: 0, bottom: 0, alignItems: 'flex-start', gap: WP05 },
  ribbon: { paddingHorizontal: WP3, paddingVertical: WP1, borderTopRightRadius: 6, backgroundColor: TOMATO },
  about: { padding: WP4, gap: WP2 },
  bottom: { flexDirection: 'row', alignItems: 'flex-end', gap: WP3 },
  details: { flex: 1, gap: WP05 },
  selected: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: TOMATO_CALM50 },
  tick: { position: 'absolute', top: WP3, right: WP3 },
});
