import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import { RED_GOOGLE } from '@/core/util/colors';
import { WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { IsolateErrors } from '@/ui/kit/states/IsolateErrors';
import { Text } from '@/ui/kit/texts/Text';

import { ProfileArtworkSection } from './portfolio/ProfileArtworkSection';
import { ProfileExperienceSection } from './portfolio/ProfileExperienceSection';
import { ProfileSongSection } from './portfolio/ProfileSongSection';
import { ProfileVideoSection } from './portfolio/ProfileVideoSection';
import type { ProfilePage } from './profilePage';

interface Props extends Pick<MemberOnlyScreenProps, 'userData' | 'navigateTo'> {
  page: ProfilePage;
  isMine: boolean;
  refreshDetail: () => unknown;
}

interface State {
  showAllSong: boolean;
}

const SHOWN_SONGS = 3;

/** Shows a member's songs, videos, experiences and artworks. */
export class ProfileOverview extends PureComponent<Props, State> {
  state: State = { showAllSong: false };

  _showAll = () => this.setState({ showAllSong: true });

  render() {
    const { page, isMine, userData, navigateTo, refreshDetail } = this.props;
    const { profile, works, accountType } = page;
    const { showAllSong } = this.state;
    const isCut = !showAllSong && works.song.length > SHOWN_SONGS;
    const shared = { isMine, navigateTo, name: profile.full_name };
    return (
      <View>
        <IsolateErrors>
          <ProfileSongSection
            {...shared}
            items={isCut ? works.song.slice(0, SHOWN_SONGS) : works.song}
            idViewer={userData.id_user}
            accountType={accountType}
            refreshFollow={refreshDetail}
          />
          {isCut && (
            <Touchable onPress={this._showAll} style={styles.all}>
              <Text centered size="mini" weight={500} color={RED_GOOGLE}>
                Tampilkan semua
              </Text>
            </Touchable>
          )}
          <ProfileVideoSection {...shared} items={works.video} />
          <ProfileExperienceSection {...shared} items={works.performance_journey} profile={profile} />
          <ProfileArtworkSection {...shared} items={works.visual_art} profile={profile} userData={userData} />
        </IsolateErrors>
      </View>
    );
  }
}

const styles = StyleSheet.create({ all: { paddingVertical: WP3 } });
