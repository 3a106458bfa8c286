import { Component } from 'react';
import { StyleSheet } from 'react-native';
import { connect } from 'react-redux';

import { postRegisterStep2_v2, postRegisterStep2Skip_v2 } from '@/core/api/endpoints/auth';
import type { PickedPhoto } from '@/core/platform/photos';
import { refreshMember } from '@/core/services/refreshMember';
import { authDispatcher } from '@/core/store/auth';
import type { RootState } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';
import { GREY_CALM_SEMI, GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { HP2, HP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { Text } from '@/ui/kit/texts/Text';
import { PhotoSheet } from '@/ui/widgets/photo/PhotoSheet';
import { photoSourceRows } from '@/ui/widgets/photo/photoSourceRows';

import { isRegisteredByEmail } from './isRegisteredByEmail';
import { LegacyPage } from './LegacyPage';
import { SkipLink } from './SkipLink';

const CHANGE = require('@/assets/icons/cameraChangePhoto.png');
const CAMERA = require('@/assets/icons/iconCamera.png');
const SIDE = 150;
/** The photo is reduced to the size of a profile picture, because the original would take too long to upload. */
const PHOTO_OPTIONS = { allowsEditing: true, aspect: [1, 1], resize: [380, 380] } as const;

const mapParams = (getParam: GetParam<'RegisterPhotoScreen'>) => ({ initialLoaded: getParam('initialLoaded', false) });

type Params = ReturnType<typeof mapParams>;

interface Props extends MemberScreenProps, Params {
  isReloading: boolean;
}

/** Step 2 of an older registration (version 2): the profile picture. The member can skip this step. */
class RegisterPhotoScreen extends Component<Props, { photo?: PickedPhoto }> {
  state: { photo?: PickedPhoto } = {};

  componentDidMount() {
    refreshMember();
  }

  _next = async () => {
    const { userData, navigateTo } = this.props;
    const { photo } = this.state;
    const response = await sendForm(this.props, postRegisterStep2_v2, {
      id_user: userData.id_user,
      profile_picture: photo?.base64 || photo?.uri || (userData.profile_picture ?? ''),
    });
    if (!response) return;
    const { profile_picture } = response.result;
    appStore.dispatch(authDispatcher.setUserDetail({ ...this.props.userData, profile_picture }));
    navigateTo('RegisterGenreScreen');
  };

  _skip = async () => {
    const {
      userData: { id_user },
      navigateTo,
    } = this.props;
    if (await sendForm(this.props, postRegisterStep2Skip_v2, { id_user })) navigateTo('RegisterGenreScreen');
  };

  _renderPhoto() {
    const uri = this.state.photo?.uri ?? this.props.userData.profile_picture;
    return (
      <PhotoSheet options={PHOTO_OPTIONS} onPicked={(photo) => this.setState({ photo })} renderRows={photoSourceRows}>
        {(open) => (
          <Touchable isLarge opacity={0.8} accessibilityLabel="Pilih foto" style={styles.photo} onPress={open}>
            {uri ? (
              <>
                <Image source={{ uri }} size={SIDE} />
                <Image source={CHANGE} size={SIDE} style={styles.over} />
              </>
            ) : (
              <Image source={CAMERA} size={75} aspectRatio={75 / 62} />
            )}
          </Touchable>
        )}
      </PhotoSheet>
    );
  }

  render() {
    const { userData, initialLoaded, isLoading, isReloading } = this.props;
    const { full_name: name, job_title: job, location } = userData;
    return (
      <LegacyPage
        variant="plain"
        step={2}
        title="Choose Your Profile Photo"
        text="Choose your best selfie and upload it now!"
        blocksBack={initialLoaded}
        isLoading={isLoading || isReloading}
        action={{ text: 'Next', isEnabled: !isRegisteredByEmail(userData) || Boolean(this.state.photo), onPress: this._next }}
        footer={<SkipLink text="Skip" color={SHIP_GREY} onPress={this._skip} />}
      >
        {this._renderPhoto()}
        <Text centered weight={500} color={GUN_METAL}>
          {name}
        </Text>
        <Text centered size="mini" color={SHIP_GREY}>
          {[job, location?.city_name || 'Indonesia'].filter(Boolean).join(', ')}
        </Text>
      </LegacyPage>
    );
  }
}

const Connected = connect(({ auth }: RootState) => ({ isReloading: auth.isLoading }))(RegisterPhotoScreen);

export default memberScreen<MemberScreenProps & Params, Params>(Connected, mapParams);

const styles = StyleSheet.create({
  photo: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    marginTop: HP3,
    marginBottom: HP2,
    borderRadius: SIDE / 2,
    overflow: 'hidden',
    backgroundColor: GREY_CALM_SEMI,
  },
  over: { position: 'absolute' },
});
