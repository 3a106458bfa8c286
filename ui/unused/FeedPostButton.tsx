import { StyleSheet, View } from 'react-native';

import { PALE_BLUE_TWO, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP3, WP4, WP75, WP8 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  profilePicture?: string;
  onPress?: () => void;
  onPressAvatar?: () => void;
}

/** Shown above a timeline. Starts a new post. */
export const FeedPostButton = ({ profilePicture, onPress, onPressAvatar }: Props) => (
  <View style={styles.strip}>
    <Avatar image={profilePicture} size="xsmall" accessibilityLabel="Foto profil" onPress={onPressAvatar} />
    <Touchable style={styles.pill} onPress={onPress}>
      <Text size="mini" color={SHIP_GREY}>
        What’s on your mind?
      </Text>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', gap: WP3, padding: WP4, backgroundColor: WHITE },
  pill: {
    width: WP75,
    paddingVertical: WP3,
    paddingHorizontal: WP4,
    borderWidth: 1,
    borderColor: PALE_BLUE_TWO,
    borderRadius: WP8,
  },
});
