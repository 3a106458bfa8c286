import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Journey } from '@/core/api/records/journey';
import type { PictureSource } from '@/core/platform/picture';
import { GREY_DISABLE, GUN_METAL, PALE_LIGHT_BLUE_TWO, REDDISH } from '@/core/util/colors';
import { WP12, WP2, WP3, WP8 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

const SONG: PictureSource = require('@/assets/images/explorePageAuditionSelect.png');
const VIDEO: PictureSource = require('@/assets/images/explorePageAuditionSelectVideo.png');

interface Props extends Pick<Journey, 'type' | 'title'> {
  /** The work's own picture. If undefined, a small icon for the type of the work is shown. */
  picture?: PictureSource;
  /** Shown below the title. */
  detail?: ReactNode;
  /** Whether the work's checkbox is checked. If undefined, there is no checkbox. */
  isSelected?: boolean;
  disabled?: boolean;
  onPress?: () => void;
}

export const WorkRow = ({ type, title, picture, detail, isSelected, disabled, onPress }: Props) => {
  const content = (
    <>
      {isSelected !== undefined && (
        <Icon
          centered
          type="MaterialCommunityIcons"
          name={isSelected ? 'checkbox-marked' : 'checkbox-blank-outline'}
          size="huge"
          color={isSelected ? REDDISH : disabled ? PALE_LIGHT_BLUE_TWO : GREY_DISABLE}
        />
      )}
      <Image
        source={picture ?? (type === 'video' ? VIDEO : SONG)}
        size={picture ? WP12 : WP8}
        imageStyle={picture ? styles.picture : undefined}
      />
      <View style={styles.texts}>
        <Text size="mini" color={disabled ? GREY_DISABLE : GUN_METAL}>
          {title}
        </Text>
        {detail}
      </View>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Touchable role="checkbox" checked={isSelected} disabled={disabled} onPress={onPress} style={styles.row}>
      {content}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, minHeight: 48, paddingVertical: WP2 },
  picture: { borderRadius: 6 },
  texts: { flex: 1 },
});
