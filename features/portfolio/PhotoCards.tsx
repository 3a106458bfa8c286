import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { GUN_METAL, PALE_BLUE, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP15, WP3, WP4, WP6 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';
import { choosePhoto } from '@/ui/widgets/photo/choosePhoto';
import { PhotoSheet } from '@/ui/widgets/photo/PhotoSheet';
import { closablePhotoSourceRows } from '@/ui/widgets/photo/photoSourceRows';

import { pickedPhoto } from './photos';
import type { ExperiencePhoto } from './photos';

interface Props {
  photos: readonly ExperiencePhoto[];
  onAdd: (photo: ExperiencePhoto) => void;
  /** Replaces `photo` with `other`. Without `other`, removes `photo`. */
  onReplace: (photo: ExperiencePhoto, other?: ExperiencePhoto) => void;
}

const NO_PHOTOS: PictureSource = require('@/assets/icons/journeyArtWorkIcon.png');
const PHOTO_OPTIONS = { allowsEditing: true, aspect: [1, 1], resize: [620, 620] } as const;

/** The photos of a performance. Each one has buttons for replacing and deleting it. */
export const PhotoCards = ({ photos, onAdd, onReplace }: Props) => {
  const _edit = async (photo: ExperiencePhoto) => {
    const picture = await choosePhoto('library', PHOTO_OPTIONS);
    if (picture) onReplace(photo, pickedPhoto(picture));
  };
  return (
    <View style={styles.photos}>
      {photos.map((photo, index) => (
        <View key={`${photo.uri}-${index}`} style={styles.card}>
          <View style={styles.row}>
            <Image source={{ uri: photo.uri }} size={WP15} imageStyle={styles.photo} accessibilityLabel={`Foto ${index + 1}`} />
            <View style={styles.texts}>
              <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
                {photo.name}
              </Text>
              <Text size="xmini" color={SHIP_GREY}>
                {photo.size}
              </Text>
            </View>
          </View>
          <View style={styles.steps}>
            <IconTextLink text="Edit" icon="pencil" color={SHIP_GREY} onPress={() => void _edit(photo)} />
            <IconTextLink text="Delete" icon="delete" color={SHIP_GREY} onPress={() => onReplace(photo)} />
          </View>
        </View>
      ))}
      {!photos.length && (
        <View style={styles.empty}>
          <Image source={NO_PHOTOS} size={WP15} fit="contain" />
          <Text centered size="mini" weight={500} color={GUN_METAL}>
            Upload foto bermusik
          </Text>
          <Text centered size="xmini" color={SHIP_GREY}>
            Bagikan foto pengalamanmu bermain pada acara ini
          </Text>
        </View>
      )}
      <PhotoSheet
        options={PHOTO_OPTIONS}
        onPicked={(picture) => onAdd(pickedPhoto(picture))}
        renderRows={closablePhotoSourceRows}
      >
        {(open) => <ButtonV2 text="Upload Foto" textSize="mini" onPress={open} style={styles.button} />}
      </PhotoSheet>
    </View>
  );
};

const styles = StyleSheet.create({
  photos: { gap: WP3, marginBottom: WP4 },
  card: { padding: WP3, borderWidth: 1, borderRadius: 10, borderColor: PALE_BLUE },
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3 },
  photo: { borderRadius: 6 },
  texts: { flex: 1 },
  steps: { flexDirection: 'row', gap: WP6, marginTop: WP1 },
  empty: { alignItems: 'center', gap: WP1 },
  button: { minHeight: 44 },
});
