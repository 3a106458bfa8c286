import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { StarActivity } from '@/core/api/records/starRewards';
import { GUN_METAL, SHIP_GREY, WHITE } from '@/core/util/colors';
import { thousandSeparator } from '@/core/util/money';
import { WP1, WP100, WP15, WP3, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { openRedirect } from './openRedirect';

const STAR = require('@/assets/icons/icStarYellowLarge.png');

interface Props {
  activities: readonly StarActivity[];
  navigateTo: NavigateTo;
}

/** Lists the activities that earn stars. A tap opens the screen for the activity. */
export const AvailableActivityList = memo(function AvailableActivityList({ activities, navigateTo }: Props) {
  return (
    <View style={styles.section}>
      <SectionHeading title="Available Activity" />
      {activities.length === 0 ? (
        <Text centered size="mini" color={SHIP_GREY}>
          Sorry, there are no available Activity
        </Text>
      ) : (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {activities.map(({ label, stars, redirect }, index) => (
            <Touchable
              isLarge
              key={index}
              onPress={() => openRedirect(redirect, navigateTo)}
              style={[SHADOW_STYLE.shadowThin, styles.card]}
            >
              <Text numberOfLines={2} size="mini" weight={500} color={GUN_METAL}>
                {label}
              </Text>
              <View style={styles.stars}>
                <Image source={STAR} size={WP4} />
                <Text numberOfLines={1} size="tiny" color={SHIP_GREY}>
                  {`Earn ${thousandSeparator(stars)} stars`}
                </Text>
              </View>
            </Touchable>
          ))}
        </ScrollView>
      )}
    </View>
  );
});

const WIDTH = (WP100 - WP15) / 2;

const styles = StyleSheet.create({
  section: { gap: WP3, paddingVertical: WP3 },
  row: { gap: WP3, paddingHorizontal: WP4, paddingVertical: WP1 },
  card: {
    width: WIDTH,
    height: WIDTH / 1.67,
    justifyContent: 'space-between',
    padding: WP3,
    borderRadius: 10,
    backgroundColor: WHITE,
  },
  stars: { flexDirection: 'row', alignItems: 'center', gap: WP1 },
});
