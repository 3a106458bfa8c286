import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { GUN_METAL, PALE_BLUE, PALE_GREY, SHIP_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP05, WP12, WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  title: string | undefined;
  text: string;
  picture?: PictureSource;
  /** Shown if there is no picture. */
  icon: string;
  /** Highlights the icon. Set this if the member has selected a file. */
  isFilled: boolean;
  /** Opens the step in which the member selects the file. */
  onPress?: () => void;
}

/** Shows the name of a file that belongs to a form, or a text that asks for the missing file. */
export function FileCard({ title, text, picture, icon, isFilled, onPress }: Props) {
  const content = (
    <>
      <View style={[styles.tile, isFilled && styles.filled]}>
        {picture ? (
          <Image source={picture} size={WP12} />
        ) : (
          <Icon centered type="MaterialCommunityIcons" name={icon} color={isFilled ? WHITE : SHIP_GREY_CALM} />
        )}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
          {title}
        </Text>
        <Text numberOfLines={2} size="xmini" color={SHIP_GREY}>
          {text}
        </Text>
      </View>
      {onPress && <Icon centered type="Entypo" name="chevron-right" color={SHIP_GREY_CALM} />}
    </>
  );
  if (!onPress) return <View style={styles.card}>{content}</View>;
  return (
    <Touchable isLarge opacity={0.8} onPress={onPress} style={styles.card}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    marginBottom: WP3,
    padding: WP3,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: PALE_BLUE,
    backgroundColor: WHITE,
  },
  tile: { width: WP12, height: WP12, justifyContent: 'center', borderRadius: 6, backgroundColor: PALE_GREY, overflow: 'hidden' },
  filled: { backgroundColor: GUN_METAL },
  texts: { flex: 1, gap: WP05 },
});
