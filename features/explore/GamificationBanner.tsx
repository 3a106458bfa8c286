import { StyleSheet, View } from 'react-native';

import type { FeatureTitles } from '@/core/api/records/featureTitles';
import { Picture } from '@/core/platform/picture';
import { PALE_BLUE, TOMATO, WHITE } from '@/core/util/colors';
import { WP05, WP100, WP4, WP6, WP60, WP8 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  data: FeatureTitles;
  loading: boolean;
  navigateTo: NavigateTo;
}

/** The banner that opens the points programme. */
export function GamificationBanner({ data: { title, subtitle }, loading, navigateTo }: Props) {
  if (loading) return <Skeleton layout={[styles.bone]} containerStyle={styles.block} />;
  if (!title && !subtitle) return null;
  return (
    <View style={styles.block}>
      <Touchable onPress={() => navigateTo('LuckyTovoScreen')} style={styles.banner}>
        <Picture source={require('@/assets/images/bgGamificationButton.png')} style={StyleSheet.absoluteFill} />
        <View style={styles.texts}>
          <Text numberOfLines={1} weight={500} color={WHITE}>
            {title}
          </Text>
          <Text numberOfLines={1} size="tiny" color={WHITE} style={styles.subtitle}>
            {subtitle}
          </Text>
        </View>
        <View style={styles.arrow}>
          <Icon name="chevron-right" type="MaterialCommunityIcons" size="large" color={TOMATO} />
        </View>
      </Touchable>
    </View>
  );
}

const WIDTH = WP100 - WP8;
const HEIGHT = (WIDTH * 100) / 360;

const styles = StyleSheet.create({
  block: { paddingVertical: WP6, paddingHorizontal: WP4, borderTopWidth: 1, borderTopColor: PALE_BLUE },
  bone: { width: WIDTH, height: HEIGHT, borderRadius: 6 },
  banner: {
    width: WIDTH,
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: WP4,
    borderRadius: 8,
    overflow: 'hidden',
  },
  texts: { width: WP60 },
  subtitle: { marginTop: WP05 },
  arrow: { padding: WP05, borderRadius: 6, backgroundColor: WHITE },
});
