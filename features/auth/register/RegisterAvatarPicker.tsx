import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import type { PickedPhoto } from '@/core/platform/photos';
import type { RootState } from '@/core/store/rootReducer';
import { isTabletOrIpad } from '@/core/util/screenShape';
import { WP15, WP25 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { PhotoOptionsSheet } from '@/ui/widgets/photo/PhotoOptionsSheet';

import { authStyles } from '../authStyles';

import { setData } from './registration';

const PERSON = require('@/assets/icons/default_avatar.png');
const GROUP = require('@/assets/icons/default_avatar_group.png');
const CAMERA = require('@/assets/icons/ic_camera_clear_blue.png');

const SIDE = (isTabletOrIpad() ? WP15 : WP25) - 3;

interface Props {
  profile_picture: string | null;
  profile_type: string | null;
}

const Picker = ({ profile_picture, profile_type }: Props) => {
  const _change = ({ uri, base64 }: Partial<PickedPhoto>) => {
    if (uri && base64) setData({ profile_picture: `data:image/${uri.split('.').pop()};base64,${base64}` });
  };
  const placeholder = profile_type === 'group' ? GROUP : PERSON;
  return (
    <PhotoOptionsSheet contentWrapperStyle={styles.trigger} onChange={_change}>
      <View style={authStyles.avatarWrapper}>
        <Image isPerson source={profile_picture ? { uri: profile_picture } : placeholder} size={SIDE} imageStyle={styles.round} />
        <Image source={CAMERA} size={CAMERA_SIDE} style={authStyles.cameraIcon} />
      </View>
    </PhotoOptionsSheet>
  );
};

const CAMERA_SIDE = 28;

const styles = StyleSheet.create({
  trigger: { alignSelf: 'center', marginTop: 0, borderRadius: SIDE },
  round: { borderRadius: SIDE / 2 },
});

/** Shows the profile picture of the new member. A tap lets them choose another one. */
export const RegisterAvatarPicker = connect(({ register: { data } }: RootState) => ({
  profile_picture: data.profile_picture,
  profile_type: data.profile_type,
}))(Picker);
