import { StyleSheet, View } from 'react-native';

import type { PickedPhoto } from '@/core/platform/photos';
import { CLEAR_BLUE, WHITE } from '@/core/util/colors';
import { WP25, WP4 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { PhotoOptionsSheet } from '@/ui/widgets/photo/PhotoOptionsSheet';

import { REMOVED } from './profileFormMapper';

const NOBODY = require('@/assets/icons/default_avatar.png');

interface Props {
  /** The URI of the picture, or `REMOVED`. */
  uri: string;
  onChange: (uri: string, base64: string) => void;
}

const SIDE = 380;

export const ProfilePictureField = ({ uri, onChange }: Props) => {
  const _change = ({ uri: next = REMOVED, base64 = REMOVED }: Partial<PickedPhoto>) => onChange(next, base64);
  return (
    <PhotoOptionsSheet
      removable
      resizeWidth={SIDE}
      resizeHeight={SIDE}
      accessibilityLabel="Ganti foto profil"
      contentWrapperStyle={styles.trigger}
      onChange={_change}
    >
      <Image
        isPerson
        source={uri && uri !== REMOVED ? { uri } : NOBODY}
        size={WP25}
        imageStyle={styles.picture}
        accessibilityLabel="Foto profil"
      />
      <View style={styles.camera}>
        <Icon
          centered
          type="MaterialCommunityIcons"
          name="camera-plus"
          size="xmini"
          color={WHITE}
          background="dark-circle"
          backgroundColor={CLEAR_BLUE}
        />
      </View>
    </PhotoOptionsSheet>
  );
};

const styles = StyleSheet.create({
  trigger: { alignSelf: 'center', marginTop: 0, marginBottom: WP4, borderRadius: WP25 / 2 },
  picture: { borderRadius: WP25 / 2 },
  camera: { position: 'absolute', right: 0, bottom: 0 },
});
