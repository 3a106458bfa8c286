import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Journey } from '@/core/api/records/journey';
import { firstName } from '@/core/util/firstName';
import type { Id } from '@/core/util/read';
import { WP4 } from '@/core/util/sizes';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { IsolateErrors } from '@/ui/kit/states/IsolateErrors';
import { SongItem } from '@/ui/widgets/song/SongItem';

import { ProfileSection } from '../ProfileSection';
import { SectionButton } from '../SectionButton';

/** The props that all portfolio sections of a profile have in common. */
export interface SectionProps {
  items: readonly Journey[];
  isMine: boolean;
  /** The full name of the profile's owner. */
  name: string;
  navigateTo: NavigateTo;
}

interface Props extends SectionProps {
  idViewer: Id | undefined;
  /** The subscription package of the profile's owner. It limits the number of songs. */
  accountType: string;
  /** Loads only the owner's details again, because they contain the number of followers. Called after the owner was followed. */
  refreshFollow: () => unknown;
}

export class ProfileSongSection extends PureComponent<Props> {
  _add = () => this.props.navigateTo('SongFileForm', { accountType: this.props.accountType });

  render() {
    const { idViewer, isMine, items, name, navigateTo, refreshFollow } = this.props;
    return (
      <ProfileSection
        title="Semua Lagu"
        items={items}
        addText="Tambahkan Lagu +"
        onAdd={isMine ? this._add : undefined}
        icon="music"
        emptyTitle={isMine ? 'Upload Karya Musikmu' : 'Belum ada lagu'}
        emptyText={isMine ? 'Bagikan lagumu dan gapai pendengar barumu' : `${firstName(name)} belum mengupload lagu`}
        emptyActions={isMine && <SectionButton text="Upload Lagu" onPress={this._add} />}
      >
        <View style={styles.songs}>
          <IsolateErrors>
            {items.map((song, index) => (
              <SongItem
                isProfileScreen
                key={song.id_journey}
                song={song}
                firstSong={index === 0}
                idViewer={idViewer}
                isMine={isMine}
                navigateTo={navigateTo}
                refreshData={refreshFollow}
              />
            ))}
          </IsolateErrors>
        </View>
      </ProfileSection>
    );
  }
}

const styles = StyleSheet.create({ songs: { paddingHorizontal: WP4 } });
