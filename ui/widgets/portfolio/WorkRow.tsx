import { StyleSheet, View } from 'react-native';

import type { Journey } from '@/core/api/records/journey';
import type { PictureSource } from '@/core/platform/picture';
import { GREY_DISABLE, GUN_METAL, REDDISH } from '@/core/util/colors';
import { WP2, WP3, WP8 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/Icon';
import { Image } from '@/ui/kit/Image';
import { Text } from '@/ui/kit/Text';
import { Touchable } from '@/ui/kit/Touchable';

const SONG: PictureSource = require('@/assets/images/explorePageAuditionSelect.png');
const VIDEO: PictureSource = require('@/assets/images/explorePageAuditionSelectVideo.png');

interface Props extends Pick<Journey, 'type' | 'title'> {
  /** With a tick box. */
  isChosen?: boolean;
  onPress?: () => void;
}

/** A song or a video of the member's. */
export const WorkRow = ({ type, title, isChosen, onPress }: Props) => {
  const content = (
    <>
      {isChosen !== undefined && (
        <Icon
          centered
          type="MaterialCommunityIcons"
          name={isChosen ? 'checkbox-marked' : 'checkbox-blank-outline'}
          size="huge"
          color={isChosen ? REDDISH : GREY_DISABLE}
        />
      )}
      <Image source={type === 'video' ? VIDEO : SONG} size={WP8} />
      <Text size="mini" color={GUN_METAL} style={styles.title}>
        {title}
      </Text>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Touchable role="checkbox" checked={isChosen} onPress={onPress} style={styles.row}>
      {content}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, minHeight: 48, paddingVertical: WP2 },
  title: { flex: 1 },
});
