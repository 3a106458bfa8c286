/*
 * Shows videos as a column of large cards with a thumbnail, a title, a date and the number of
 * views. The tab loads nothing itself: it draws the `data` it is given, or a single skeleton card
 * while there is none. A press runs `openVideo` through `restrictedAction`, which also gets the
 * user and `navigateTo` so that it can treat guests differently.
 */
import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import type { UserRecord } from '@/core/api/records/userRecord';
import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { toNormalDate } from '@/core/util/dates';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP1, WP10, WP2, WP4, WP40, WP5, WP6, WP90 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';
import { openVideo } from '@/ui/widgets/openVideo';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

interface Props {
  /** `undefined` while loading. */
  data?: readonly AdRecord[];
  navigateTo: NavigateTo;
  userData: UserRecord;
}

const WIDTH = WP90 + WP2;
/**
 * The first block repeats the width, the 7:4 ratio and the corners of the thumbnail, so the page
 * hardly moves when the first video replaces it. A change to the picture in `_renderVideo` belongs
 * here too.
 */
const SKELETON = [
  { width: WIDTH, aspectRatio: 7 / 4, borderRadius: WP2 },
  { width: WP40, height: WP4, marginTop: WP2 },
];

/** Shows the learning videos that the service recommends. */
export class LearnVideoTab extends PureComponent<Props> {
  /**
   * An arrow function, so that `render` can pass it directly to `map` without losing `this`. The
   * picture comes from `additional_data.thumbnail`, not from the record's `image`.
   */
  _renderVideo = (video: AdRecord) => {
    const { navigateTo, userData } = this.props;
    return (
      <Touchable
        isLarge
        key={video.id_ads}
        onPress={restrictedAction({ action: () => openVideo(video, navigateTo), userData, navigateTo })}
        style={styles.video}
      >
        <Image source={{ uri: video.additional_data.thumbnail }} size={WIDTH} aspectRatio={7 / 4} imageStyle={styles.picture} />
        <Text numberOfLines={2} size="small" weight={400} color={GUN_METAL} lineHeight={WP6} style={styles.title}>
          {upperFirst(video.title)}
        </Text>
        <Text size="xmini" color={SHIP_GREY} lineHeight={WP5}>
          {`${toNormalDate(video.created_at)}  ·  ${video.total_view} Ditonton`}
        </Text>
      </Touchable>
    );
  };

  render() {
    // An empty array counts as loaded: it leaves only the heading, without the skeleton.
    const { data } = this.props;
    return (
      <View style={styles.page}>
        <SectionHeading title="Video Pilihan" />
        {data ? data.map(this._renderVideo) : <Skeleton layout={SKELETON} containerStyle={styles.video} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { paddingTop: WP6, paddingBottom: WP10, gap: WP4 },
  video: { marginHorizontal: WP4, marginBottom: WP2 },
  picture: { borderRadius: WP2 },
  title: { marginTop: WP2, marginBottom: WP1 },
});
