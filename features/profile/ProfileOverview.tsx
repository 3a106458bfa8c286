import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Journey } from '@/core/api/records/journey';
import type { UserRecord } from '@/core/api/records/userRecord';
import { RED_GOOGLE } from '@/core/util/colors';
import { WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { IsolateErrors } from '@/ui/kit/states/IsolateErrors';
import { Text } from '@/ui/kit/texts/Text';

import { ProfileArtworkSection } from './portfolio/ProfileArtworkSection';
import { ProfileExperienceSection } from './portfolio/ProfileExperienceSection';
import { ProfileSongSection } from './portfolio/ProfileSongSection';
import { ProfileVideoSection } from './portfolio/ProfileVideoSection';
import type { ProfilePage } from './profilePage';

interface Props {
  page: ProfilePage;
  /** True if the top of the page already reports a failed reload. The sections then don't report it again. */
  isPageStale: boolean;
  isMine: boolean;
  userData: UserRecord;
  navigateTo: NavigateTo;
  refreshProfile: () => unknown;
  refreshFollow: () => unknown;
  getArtwork: () => Promise<readonly Journey[]>;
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
    const { page, isPageStale, isMine, userData, navigateTo, refreshProfile, refreshFollow, getArtwork } = this.props;
    const { profile, works, isStale, accountType } = page;
    const { showAllSong } = this.state;
    const isCut = !showAllSong && !!works.song && works.song.length > SHOWN_SONGS;
    const shared = { isMine, navigateTo, refreshProfile, name: profile.full_name };
    return (
      <View>
        <IsolateErrors>
          <ProfileSongSection
            {...shared}
            isStale={!isPageStale && isStale.song}
            items={isCut ? works.song.slice(0, SHOWN_SONGS) : works.song}
            idViewer={userData.id_user}
            accountType={accountType}
            refreshFollow={refreshFollow}
          />
          {isCut && (
            <Touchable onPress={this._showAll} style={styles.all}>
              <Text centered size="mini" weight={500} color={RED_GOOGLE}>
                Tampilkan semua
              </Text>
            </Touchable>
          )}
          <ProfileVideoSection {...shared} isStale={!isPageStale && isStale.video} items={works.video} />
          <ProfileExperienceSection
            {...shared}
            isStale={!isPageStale && isStale.performance_journey}
            items={works.performance_journey}
            profile={profile}
          />
          <ProfileArtworkSection
            {...shared}
            isStale={!isPageStale && isStale.visual_art}
            items={works.visual_art}
            profile={profile}
            userData={userData}
            getArtwork={getArtwork}
          />
        </IsolateErrors>
      </View>
    );
  }
}

const styles = StyleSheet.create({ all: { paddingVertical: WP3 } });
