import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { StarMember, StarStage } from '@/core/api/records/starRewards';
import { GUN_METAL, PALE_BLUE_TWO, SHIP_GREY, WHITE } from '@/core/util/colors';
import { thousandSeparator } from '@/core/util/money';
import { WP1, WP10, WP100, WP15, WP2, WP3, WP4, WP7, WP90 } from '@/core/util/sizes';
import { HorizontalLine } from '@/ui/kit/layout/HorizontalLine';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Text } from '@/ui/kit/texts/Text';

import { stageStyle } from './stageStyles';

const STAR = require('@/assets/icons/icStarYellowLarge.png');

const starsOf = (stars: number) => thousandSeparator(stars) ?? '0';

const Progress = ({ current, next }: { current: StarStage; next: StarStage }) => {
  const share = next.stars > 0 ? Math.min(1, current.stars / next.stars) : 1;
  return (
    <>
      <View style={styles.stars}>
        <Image source={STAR} size={WP4} />
        <Text size="mini" color={SHIP_GREY}>
          <Text size="mini" weight={600} color={GUN_METAL}>
            {starsOf(current.stars)}
          </Text>
          {` / ${starsOf(next.stars)} stars (${current.type})`}
        </Text>
      </View>
      <View style={styles.progress}>
        <View style={styles.names}>
          {[current.type, next.type].map((type) => (
            <Text key={type} size="xmini" weight={500} color={SHIP_GREY}>
              {type}
            </Text>
          ))}
        </View>
        <View style={styles.track}>
          <LinearGradient rounded colors={stageStyle(next.type).colors} style={[styles.bar, { width: `${share * 100}%` }]} />
        </View>
      </View>
    </>
  );
};

interface TileProps {
  stage: StarStage;
  isReached?: boolean;
}

const Tile = ({ stage: { type, stars }, isReached = false }: TileProps) => {
  const { background, shield } = stageStyle(type);
  return (
    <View style={[styles.tile, { backgroundColor: background }]}>
      {shield && (
        <Image
          source={shield.source}
          size={WP10}
          aspectRatio={shield.aspectRatio}
          imageStyle={{ opacity: isReached ? 1 : shield.opacity }}
          style={styles.shield}
        />
      )}
      <View style={styles.tileTexts}>
        <Text size="xmini" weight={600} color={GUN_METAL}>
          {type}
        </Text>
        {!isReached && (
          <Text size="tiny" color={GUN_METAL}>
            {`${starsOf(stars)} stars`}
          </Text>
        )}
      </View>
    </View>
  );
};

/** Shows the member's stage, and how many stars the next stages need. */
export const StarStageProgress = memo(function StarStageProgress({ user }: { user: StarMember }) {
  const { full_name: name, current_stage: current, next_stage: next } = user;
  return (
    <View style={[SHADOW_STYLE.shadowThin, styles.card]}>
      <Text centered role="heading" weight={600} color={GUN_METAL}>
        {name}
      </Text>
      <HorizontalLine width="90%" style={styles.line} />
      {next[0] && <Progress current={current} next={next[0]} />}
      <View style={styles.strip}>
        {next.length > 0 ? next.map((stage) => <Tile key={stage.type} stage={stage} />) : <Tile isReached stage={current} />}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { gap: WP3, margin: WP4, padding: WP4, borderRadius: 12, backgroundColor: WHITE },
  line: { alignSelf: 'center' },
  stars: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: WP2 },
  progress: { gap: WP1 },
  names: { flexDirection: 'row', justifyContent: 'space-between' },
  track: { height: WP7, borderRadius: WP100, backgroundColor: PALE_BLUE_TWO, overflow: 'hidden' },
  bar: { height: WP7, maxWidth: WP90 },
  strip: { flexDirection: 'row', height: WP15, borderRadius: 12, overflow: 'hidden' },
  tile: { flex: 1, justifyContent: 'center' },
  shield: { position: 'absolute', left: 0, bottom: 0 },
  tileTexts: { alignItems: 'flex-end', paddingRight: WP2 },
});
