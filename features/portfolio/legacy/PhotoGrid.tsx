import { StyleSheet, View } from 'react-native';

import { GREY, PALE_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP1, WP2, WP25, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { RequiredMark } from '@/ui/kit/fields/RequiredMark';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';
import { PhotoSheet } from '@/ui/widgets/photo/PhotoSheet';
import { photoSourceRows } from '@/ui/widgets/photo/photoSourceRows';

import { pickedPhoto } from '../photos';
import type { ExperiencePhoto } from '../photos';

interface Props {
  photos: readonly ExperiencePhoto[];
  onChange: (photos: readonly ExperiencePhoto[]) => void;
  required?: boolean;
}

const PHOTO_OPTIONS = { allowsEditing: true, aspect: [1, 1] } as const;

/** The photos of an experience, with a button for adding another one. */
export const PhotoGrid = ({ photos, onChange, required }: Props) => (
  <View>
    <View style={styles.label}>
      <Text size="mini" weight={500} color={GREY}>
        Media
      </Text>
      {required && <RequiredMark />}
    </View>
    <View style={styles.photos}>
      {photos.map((photo, index) => (
        <View key={`${photo.uri}-${index}`}>
          <Image source={{ uri: photo.uri }} size={WP25} imageStyle={styles.photo} accessibilityLabel={`Foto ${index + 1}`} />
          <Touchable
            accessibilityLabel={`Hapus foto ${index + 1}`}
            onPress={() => onChange(photos.filter((other) => other !== photo))}
            style={styles.remove}
          >
            <Icon centered name="close" size="xmini" color={WHITE} />
          </Touchable>
        </View>
      ))}
      <PhotoSheet
        options={PHOTO_OPTIONS}
        onPicked={(picture) => onChange([...photos, pickedPhoto(picture)])}
        renderRows={photoSourceRows}
      >
        {(open) => (
          <Touchable isLarge opacity={0.8} accessibilityLabel="Tambah foto" onPress={open} style={styles.add}>
            <Icon centered type="MaterialCommunityIcons" name="camera-plus" size="large" color={SHIP_GREY_CALM} />
          </Touchable>
        )}
      </PhotoSheet>
    </View>
  </View>
);

const styles = StyleSheet.create({
  label: { flexDirection: 'row', marginBottom: WP1 },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: WP2 },
  photo: { borderRadius: WP2 },
  remove: {
    position: 'absolute',
    top: WP1,
    right: WP1,
    width: WP6,
    height: WP6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: WP6,
    backgroundColor: GREY,
  },
  add: {
    width: WP25,
    height: WP25,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: WP2,
    backgroundColor: PALE_GREY,
  },
});
