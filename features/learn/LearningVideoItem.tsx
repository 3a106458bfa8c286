/*
 * Draws a learning video as a row, with the picture and a play icon on the left and the title,
 * duration and categories on the right. The picture and the texts are two press targets with the
 * same `onPress`. The strip of categories lies outside both, so members can scroll it without
 * opening the video.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GUN_METAL, PALE_GREY, SHIP_GREY, TOMATO, WHITE, WHITE30 } from '@/core/util/colors';
import { WP05, WP1, WP100, WP11, WP2, WP20, WP3, WP4, WP40, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Badge } from '@/ui/kit/layout/Badge';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  ads: AdRecord;
  onPress: () => void;
}

/**
 * The limit includes the "More..." label. Four categories all appear by name, while five appear as
 * three names and "More...".
 */
const MAX_SHOWN_CATEGORIES = 4;

export const LearningVideoItem = ({ ads: { additional_data: data, image, is_premium, title }, onPress }: Props) => {
  // A record without categories gets an empty strip. The default only replaces `undefined`, not
  // `null`.
  const { category = [], video_duration } = data;
  const hasMore = category.length > MAX_SHOWN_CATEGORIES;
  return (
    <View style={styles.row}>
      <Touchable isLarge accessibilityLabel={title} onPress={onPress}>
        <Image source={{ uri: image }} size={WP40} aspectRatio={2} imageStyle={styles.picture} />
        <View style={styles.over}>
          <View style={styles.play}>
            <Icon centered type="MaterialIcons" name="play-arrow" size="massive" color={WHITE} />
          </View>
        </View>
        {is_premium && <Image source={require('@/assets/icons/badgePremium.png')} size={WP5} style={styles.badge} />}
      </Touchable>
      <View style={styles.texts}>
        <Touchable isLarge onPress={onPress}>
          <Text numberOfLines={2} size="mini" weight={500} lineHeight={WP5} color={GUN_METAL}>
            {title}
          </Text>
          <Text size="tiny" color={SHIP_GREY}>
            {video_duration}
          </Text>
        </Touchable>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip} contentContainerStyle={styles.pills}>
          {category.slice(0, MAX_SHOWN_CATEGORIES).map((name, index) => {
            // With five categories, `slice` keeps the indexes 0 to 3, and index 3 becomes the
            // label that stands for the fourth and fifth. With exactly four, `hasMore` is false
            // and the last one keeps its name.
            const isRest = hasMore && index === MAX_SHOWN_CATEGORIES - 1;
            return (
              <Badge
                key={name}
                color={isRest ? PALE_GREY : TOMATO}
                textColor={isRest ? SHIP_GREY : WHITE}
                textSize="tiny"
                padding={[WP05, WP2]}
              >
                {isRest ? 'More...' : name}
              </Badge>
            );
          })}
        </ScrollView>
      </View>
    </View>
  );
};

/**
 * `over` covers the whole picture to centre the play icon on it. `flexGrow: 0` on `strip` is
 * needed because a `ScrollView` grows by default and would otherwise take up spare height in the
 * column.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    minHeight: WP20 + WP4,
    paddingHorizontal: WP4,
    paddingVertical: WP2,
  },
  picture: { borderRadius: 12 },
  over: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, alignItems: 'center', justifyContent: 'center' },
  play: { width: WP11, height: WP11, borderRadius: WP100, justifyContent: 'center', backgroundColor: WHITE30 },
  badge: { position: 'absolute', top: WP1, left: WP1 },
  texts: { flex: 1, gap: WP1 },
  strip: { flexGrow: 0 },
  pills: { gap: WP1 },
});
