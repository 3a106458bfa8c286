import { StyleSheet, View } from 'react-native';

import type { PickedPhoto } from '@/core/platform/photos';
import { WP100, WP5 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { Image } from '@/ui/kit/pictures/Image';
import { PhotoSheet } from '@/ui/widgets/photo/PhotoSheet';
import { closablePhotoSourceRows } from '@/ui/widgets/photo/photoSourceRows';

import { projectPicture } from './projectPicture';

const SHAPE = [328, 184] as const;
const PHOTO_OPTIONS = { allowsEditing: true, aspect: SHAPE } as const;

interface Props {
  uri: string;
  onPicked: (picture: PickedPhoto) => void;
}

/** Shows the banner of a project, with a button to change it. */
export const BannerField = ({ uri, onPicked }: Props) => (
  <View>
    <Image
      source={projectPicture(uri)}
      size={WP100 - 2 * WP5}
      aspectRatio={SHAPE[0] / SHAPE[1]}
      imageStyle={styles.picture}
      accessibilityLabel="Banner"
    />
    <PhotoSheet options={PHOTO_OPTIONS} onPicked={onPicked} renderRows={closablePhotoSourceRows}>
      {(open) => <IconTextLink text="Ubah Banner" icon="image-plus" onPress={open} />}
    </PhotoSheet>
  </View>
);

const styles = StyleSheet.create({ picture: { borderRadius: 6 } });
