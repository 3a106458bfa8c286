import { StyleSheet, View } from 'react-native';

import { Picture } from '@/core/platform/picture';
import type { PictureSource } from '@/core/platform/picture';
import { TOMATO, WHITE } from '@/core/util/colors';
import { WP100, WP50, WP5 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  text: string;
  label: string;
  image: PictureSource;
  onPress: () => void;
}

/** A banner as wide as the screen, with a picture in the background, a text and a button. */
export const PictureBanner = ({ text, label, image, onPress }: Props) => (
  <View style={styles.banner}>
    <Picture source={image} style={StyleSheet.absoluteFill} />
    <Text size="mini" weight={500} color={WHITE} style={styles.text}>
      {text}
    </Text>
    <BannerButton side="right" label={label} onPress={onPress} />
  </View>
);

export const BannerButton = ({ label, onPress, side }: Pick<Props, 'label' | 'onPress'> & { side: 'left' | 'right' }) => (
  <Button
    text={label}
    textSize="xmini"
    textWeight={500}
    textColor={WHITE}
    backgroundColor={TOMATO}
    radius={4}
    shadow="none"
    marginless
    compact="center"
    style={styles[side]}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  banner: { width: WP100, aspectRatio: 32 / 13, padding: WP5, justifyContent: 'space-between' },
  text: { width: WP50 },
  left: { alignSelf: 'flex-start' },
  right: { alignSelf: 'flex-end' },
});
