import { StyleSheet, View } from 'react-native';

import type { PickedPhoto } from '@/core/platform/photos';
import type { PictureSource } from '@/core/platform/picture';
import { WP27, WP7 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { PhotoOptionsSheet } from '@/ui/widgets/photo/PhotoOptionsSheet';

const CAMERA: PictureSource = require('@/assets/icons/ic_camera_clear_blue.png');

export type GroupPhoto = Pick<PickedPhoto, 'uri' | 'base64'>;

interface Props {
  /** The URL of the picture. */
  picture: string;
  /** Only set if the member may change the picture. */
  onChange?: (picture: GroupPhoto) => void;
}

export function GroupPicture({ picture, onChange }: Props) {
  const circle = <Image source={{ uri: picture }} size={WP27} imageStyle={styles.circle} accessibilityLabel="Foto group" />;
  if (!onChange) return circle;
  const take = ({ uri, base64 }: Partial<GroupPhoto>) => {
    if (uri && base64) onChange({ uri, base64 });
  };
  return (
    <PhotoOptionsSheet onChange={take} accessibilityLabel="Ganti foto group" contentWrapperStyle={styles.trigger}>
      <View>
        {circle}
        <Image source={CAMERA} size={WP7} style={styles.badge} />
      </View>
    </PhotoOptionsSheet>
  );
}

const styles = StyleSheet.create({
  circle: { borderRadius: WP27 / 2 },
  trigger: { marginTop: 0 },
  badge: { position: 'absolute', right: 0, bottom: 0 },
});
