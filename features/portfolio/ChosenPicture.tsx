import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { PALE_BLUE } from '@/core/util/colors';
import { WP3, WP30, WP90 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';

const PLACEHOLDER: PictureSource = require('@/assets/icons/journeyArtWorkIcon.png');

/** The selected picture of a form, or a placeholder if there is none. */
export const ChosenPicture = ({ uri }: { uri: string | undefined }) =>
  uri ? (
    <Image source={{ uri }} size={WP90} imageStyle={styles.picture} accessibilityLabel="Foto" />
  ) : (
    <View style={[styles.picture, styles.empty]}>
      <Image source={PLACEHOLDER} size={WP30} fit="contain" />
    </View>
  );

const styles = StyleSheet.create({
  picture: { borderRadius: WP3 },
  empty: { width: WP90, height: WP90, alignItems: 'center', justifyContent: 'center', backgroundColor: PALE_BLUE },
});
