import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { WP2, WP44, WP6, WP90 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';

interface Props {
  /** The local URIs of the photos. */
  images: readonly string[];
  onDelete: (index: number) => void;
}

const SQUARE = { size: WP90, aspectRatio: 1 };
const WIDE = { size: WP90, aspectRatio: 2 };
const HALF = { size: WP44, aspectRatio: 1 };
/** The sizes of the photos if a post has one, two or three photos. */
const BOXES = [[SQUARE], [WIDE, WIDE], [WIDE, HALF, HALF]];

/** The photos of a post that is being written. */
export const PostImageGrid = memo(({ images, onDelete }: Props) => (
  <View style={styles.grid}>
    {images.map((uri, index) => (
      <View key={uri}>
        <Image source={{ uri }} {...BOXES[images.length - 1]?.[index]} imageStyle={styles.photo} />
        <Touchable accessibilityLabel={`Hapus foto ${index + 1}`} onPress={() => onDelete(index)} style={styles.close}>
          <Image source={require('@/assets/icons/closeDarkRoundedSquare.png')} size={WP6} />
        </Touchable>
      </View>
    ))}
  </View>
));

const styles = StyleSheet.create({
  grid: { width: WP90, alignSelf: 'center', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  photo: { borderRadius: WP2, marginBottom: WP2 },
  close: { position: 'absolute', top: WP2, right: WP2 },
});
