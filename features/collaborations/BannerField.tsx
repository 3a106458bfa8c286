import { StyleSheet, View } from 'react-native';

import type { PickedPhoto } from '@/core/platform/photos';
import { WP100, WP5 } from '@/core/util/sizes';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { MenuOptions } from '@/ui/kit/menus/MenuOptions';
import { Image } from '@/ui/kit/pictures/Image';
import { photoSourceOptions } from '@/ui/widgets/photo/photoSourceRows';

import { projectPicture } from './projectPicture';

const SHAPE = [328, 184] as const;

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
    <MenuOptions
      triggerComponent={(toggleModal) => <IconTextLink text="Ubah Banner" icon="image-plus" onPress={toggleModal} />}
      options={photoSourceOptions({ allowsEditing: true, aspect: SHAPE }, onPicked)}
    />
  </View>
);

const styles = StyleSheet.create({ picture: { borderRadius: 6 } });
