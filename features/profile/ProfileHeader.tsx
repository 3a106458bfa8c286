import { PureComponent } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { ProfileDetail } from '@/core/api/records/profileDetail';
import type { PickedPhoto } from '@/core/platform/photos';
import { GUN_METAL, PALE_BLUE_TWO, PALE_GREY, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { IMAGE_SIZE, WP1, WP10, WP100, WP15, WP2, WP3, WP4 } from '@/core/util/sizes';
import { LINEAR_TYPE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';
import { FreeTrialDialog } from '@/ui/widgets/FreeTrialDialog';
import { PhotoOptionsSheet } from '@/ui/widgets/photo/PhotoOptionsSheet';

import { FollowCounts } from './FollowCounts';
import { FreeTrialBanner } from './FreeTrialBanner';
import { ProfileAvatar } from './ProfileAvatar';
import { ProfileBio } from './ProfileBio';
import { ProfileCompletionCard } from './ProfileCompletionCard';

export interface ProfileHeaderProps {
  profile: ProfileDetail;
  isMine: boolean;
  navigateTo: NavigateTo;
  /** Loads the whole profile again, not only the data in this header. */
  getProfile: () => unknown;
  editProfile: () => void;
  uploadingCover: boolean;
  uploadCover: (base64: string) => void;
  /** False after the member has closed the banner for the free trial or started the trial. */
  shouldShowTrial: boolean;
  shouldShowTrialModal: boolean;
  showTrialModal: () => void;
  hideTrialModal: () => void;
  /** Called when the member closes the banner for the free trial, or when the trial has started. */
  onTrialClosed: () => void;
}

const COVER_ASPECT_RATIO = 18 / 7;
const COVER_WIDTH = 820;
const RING = 3.5;

/**
 * The top part of a profile. Only the profiles of paying members have a cover picture. On their own profile, free members may
 * also see which information is still missing, and an offer of a free trial.
 */
export class ProfileHeader extends PureComponent<ProfileHeaderProps> {
  _onSelectCover = ({ base64 }: Partial<PickedPhoto>) => {
    if (base64) this.props.uploadCover(base64);
  };

  _renderAbout() {
    const { about_me: bio, location } = this.props.profile;
    const place = location && [location.city_name, location.country_name].filter(Boolean).join(', ');
    return (
      <>
        {bio ? <ProfileBio text={bio} /> : null}
        {place ? (
          <Text size="mini" color={SHIP_GREY}>
            {place}
          </Text>
        ) : null}
      </>
    );
  }

  _renderMember() {
    const { profile, isMine, navigateTo, getProfile, editProfile, ...trial } = this.props;
    const hasTrial = isMine && profile.free_trial;
    return (
      <View>
        {isMine && !profile.profile_completed && (
          <ProfileCompletionCard profileProgress={profile.profile_progress} editProfile={editProfile} />
        )}
        {hasTrial && trial.shouldShowTrial && <FreeTrialBanner onPress={trial.showTrialModal} onClose={trial.onTrialClosed} />}
        <View style={styles.member}>
          <ProfileAvatar
            isProfile
            profile={profile}
            navigateTo={navigateTo}
            size="huge"
            verifiedStatus={profile.verified_status}
          />
          <View style={styles.names}>
            <Text role="heading" weight={600} color={GUN_METAL}>
              {profile.full_name}
            </Text>
            {profile.job_title ? (
              <Text size="mini" color={SHIP_GREY}>
                {profile.job_title}
              </Text>
            ) : null}
            <FollowCounts {...{ profile, isMine, navigateTo, getProfile }} style={styles.counts} />
          </View>
        </View>
        <View style={styles.about}>{this._renderAbout()}</View>
        <FreeTrialDialog isVisible={trial.shouldShowTrialModal} onClose={trial.hideTrialModal} onClaimed={trial.onTrialClosed} />
      </View>
    );
  }

  _renderCover() {
    const { profile, isMine, navigateTo, uploadingCover } = this.props;
    return (
      <View style={styles.cover}>
        <Image
          source={{ uri: profile.cover_image }}
          substitute={require('@/assets/images/defaultCover.png')}
          size={WP100}
          aspectRatio={COVER_ASPECT_RATIO}
        />
        <LinearGradient
          radius={0}
          colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, .3)', 'rgba(0, 0, 0, .7)']}
          {...LINEAR_TYPE.vertical}
          style={styles.shade}
        />
        <ProfileAvatar profile={profile} navigateTo={navigateTo} size="extraMassive" style={styles.picture} />
        {isMine && (
          <View style={styles.camera}>
            {uploadingCover ? (
              <ActivityIndicator size="large" color={REDDISH} />
            ) : (
              <PhotoOptionsSheet
                resizeWidth={COVER_WIDTH}
                resizeHeight={COVER_WIDTH / COVER_ASPECT_RATIO}
                aspectRatio={[18, 7]}
                contentWrapperStyle={styles.cameraButton}
                accessibilityLabel="Ganti sampul"
                onChange={this._onSelectCover}
              >
                <Icon centered type="MaterialCommunityIcons" name="camera" size="small" color={SHIP_GREY} />
              </PhotoOptionsSheet>
            )}
          </View>
        )}
      </View>
    );
  }

  _renderArtist() {
    const { profile, isMine, navigateTo, getProfile } = this.props;
    return (
      <View>
        {this._renderCover()}
        <View style={styles.artist}>
          <Text centered role="heading" size="large" weight={600} color={GUN_METAL}>
            {profile.full_name}
          </Text>
          {profile.job_title ? (
            <Text centered size="mini" color={SHIP_GREY}>
              {profile.job_title}
            </Text>
          ) : null}
        </View>
        <FollowCounts withListeners {...{ profile, isMine, navigateTo, getProfile }} style={styles.thirds} />
        <View style={styles.about}>
          {profile.company ? (
            <Text size="mini" weight={500} color={SHIP_GREY}>
              {profile.company}
            </Text>
          ) : null}
          {this._renderAbout()}
        </View>
      </View>
    );
  }

  render() {
    return this.props.profile.account_type === 'user' ? this._renderMember() : this._renderArtist();
  }
}

const PICTURE = IMAGE_SIZE.extraMassive + 2 * RING;

const styles = StyleSheet.create({
  member: { flexDirection: 'row', alignItems: 'center', gap: WP4, padding: WP4 },
  names: { flex: 1, gap: WP1 },
  counts: { paddingTop: WP1 },
  about: { gap: WP2, paddingHorizontal: WP4 },
  cover: { paddingBottom: WP15, backgroundColor: WHITE },
  shade: { position: 'absolute', left: 0, right: 0, bottom: WP15, height: (WP100 / COVER_ASPECT_RATIO) * 0.825 },
  picture: {
    position: 'absolute',
    bottom: 0,
    left: (WP100 - PICTURE) / 2,
    width: PICTURE,
    height: PICTURE,
    alignItems: 'center',
    backgroundColor: WHITE,
  },
  camera: { position: 'absolute', right: WP3, bottom: WP15 + WP3 },
  cameraButton: {
    width: WP10,
    height: WP10,
    marginTop: 0,
    borderRadius: WP10,
    justifyContent: 'center',
    backgroundColor: PALE_GREY,
  },
  artist: { gap: WP1, paddingHorizontal: WP4, paddingTop: WP2 },
  thirds: {
    columnGap: 0,
    marginHorizontal: WP4,
    marginBottom: WP3,
    paddingVertical: WP3,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE_TWO,
  },
});
