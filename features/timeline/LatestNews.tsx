import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { Picture } from '@/core/platform/picture';
import { SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { toLongDate } from '@/core/util/dates';
import { WP105, WP5, WP67, WP90 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { LINEAR_TYPE } from '@/ui/kit/layout/sharedStyles';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';
import { NewsItem } from '@/ui/widgets/cards/NewsItem';
import { NewsMeta } from '@/ui/widgets/cards/NewsMeta';

const SHADE = ['rgba(33, 43, 54, 0)', 'rgba(33, 43, 54, 1)'];

interface Props {
  articles: readonly AdRecord[];
  navigateTo: NavigateTo;
}

/** Shows the newest article in a large format, and the other new articles as tiles. */
export function LatestNews({ articles: [first, ...others], navigateTo }: Props) {
  if (!first) return null;
  const open = () => navigateTo('NewsDetailScreen', { id_ads: first.id_ads }, 'push');
  return (
    <View style={styles.articles}>
      <Touchable onPress={open} style={styles.large}>
        <Picture source={{ uri: first.image }} style={StyleSheet.absoluteFill} />
        <LinearGradient colors={SHADE} {...LINEAR_TYPE.vertical} radius={0} style={styles.shade} />
        <Text numberOfLines={3} weight={500} color={WHITE} style={styles.title}>
          {first.title}
        </Text>
        <NewsMeta date={toLongDate(first.created_at)} minutes={first.mins_read} color={WHITE} />
      </Touchable>
      {others.map((article) => (
        <NewsItem key={article.id_ads} ads={article} navigateTo={navigateTo} withViewCount />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  articles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: WP5, marginVertical: WP5 },
  large: {
    width: WP90,
    height: WP67,
    padding: WP5,
    justifyContent: 'flex-end',
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: SHIP_GREY_CALM,
  },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '50%' },
  title: { marginBottom: WP105 },
});
