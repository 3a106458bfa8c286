import { StyleSheet, View } from 'react-native';

import type { PickedPhoto } from '@/core/platform/photos';
import { WP4 } from '@/core/util/sizes';
import { formSectionStyles } from '@/ui/kit/forms/formSectionStyles';
import { Image } from '@/ui/kit/pictures/Image';
import { PhotoOptionsSheet } from '@/ui/widgets/photo/PhotoOptionsSheet';

const NOBODY = require('@/assets/icons/default_avatar.png');
const CAMERA = require('@/assets/icons/ic_camera_clear_blue.png');

interface Props {
  uri: string;
  /** Called with two empty strings when the photo is removed. */
  onChange: (uri: string, base64: string) => void;
}

export const SpeakerPhotoField = ({ uri, onChange }: Props) => (
  <PhotoOptionsSheet
    removable
    accessibilityLabel="Foto pembicara"
    contentWrapperStyle={styles.trigger}
    onChange={({ uri: next = '', base64 = '' }: Partial<PickedPhoto>) => onChange(next, base64)}
  >
    <View style={formSectionStyles.avatarWrapper}>
      <Image isPerson source={uri ? { uri } : NOBODY} size={SIDE} imageStyle={formSectionStyles.avatar} />
      <View style={formSectionStyles.cameraIcon}>
        <Image source={CAMERA} fit="contain" imageStyle={formSectionStyles.cameraIconImage} />
      </View>
    </View>
  </PhotoOptionsSheet>
);

const SIDE = Number(StyleSheet.flatten(formSectionStyles.avatar).width);

const styles = StyleSheet.create({ trigger: { alignSelf: 'center', marginTop: WP4 } });
