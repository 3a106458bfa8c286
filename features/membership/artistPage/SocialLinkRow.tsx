import { StyleSheet, View } from 'react-native';

import type { ArtistSocialLink } from '@/core/services/routes/artistPage';
import { ORANGE_BRIGHT_DARK, SHIP_GREY } from '@/core/util/colors';
import { WP3 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

interface Props extends Pick<ArtistSocialLink, 'name' | 'username'> {
  /** Removes the link. Leave `onRemove` out to hide the remove button, for example in the preview of the artist page. */
  onRemove?: () => void;
}

export const SocialLinkRow = ({ name, username, onRemove }: Props) => (
  <View style={[styles.row, onRemove && styles.spaced]}>
    <Text size="mini" color={SHIP_GREY}>
      {name}
    </Text>
    <Text size="mini" color={ORANGE_BRIGHT_DARK} style={styles.name}>
      {username}
    </Text>
    {onRemove && (
      <Icon
        centered
        type="MaterialCommunityIcons"
        name="close-circle"
        size="large"
        color={SHIP_GREY}
        accessibilityLabel={`Hapus ${name}`}
        onPress={onRemove}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3 },
  spaced: { minHeight: 44 },
  name: { flex: 1 },
});
