import { StyleSheet, View } from 'react-native';

import { WP100, WP5 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import { Image } from '@/ui/kit/pictures/Image';
import { selectPhoto, takePhoto } from '@/ui/widgets/photo/photoPicker';
import type { PhotoSetter } from '@/ui/widgets/photo/photoPicker';

import { projectPicture } from './projectPicture';

const SHAPE = [328, 184] as const;

interface Props {
  uri: string;
  onChange: PhotoSetter<'bannerPicture'>;
}

/** The picture across the top of a project. */
export const BannerField = ({ uri, onChange }: Props) => (
  <View>
    <Image
      source={projectPicture(uri)}
      size={WP100 - 2 * WP5}
      aspectRatio={SHAPE[0] / SHAPE[1]}
      imageStyle={styles.picture}
      accessibilityLabel="Banner"
    />
    <MenuOptions
      triggerComponent={(toggleModal) => <IconTextLink text="Ubah Banner" icon="image-plus" onPress={toggleModal} />}
      options={[
        { title: 'Select from library', iconName: 'photo-library', iconType: 'MaterialIcons', onPress: selectPhoto(onChange, 'bannerPicture', SHAPE) },
        { title: 'Take a picture', iconName: 'photo-camera', iconType: 'MaterialIcons', onPress: takePhoto(onChange, 'bannerPicture', SHAPE) },
      ]}
    />
  </View>
);

const styles = StyleSheet.create({ picture: { borderRadius: 6 } });
