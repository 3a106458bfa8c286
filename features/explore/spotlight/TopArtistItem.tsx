/*
 * Shows an artist as a pressable card above a carousel of their songs. The songs are split into
 * groups, and each group becomes one carousel page that `_renderPage` draws as a column. Pressing
 * the card opens the artist's profile, while the songs receive the navigation and refresh
 * callbacks from the props.
 */
import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SpotlightArtist } from '@/core/api/records/artistSpotlight';
import type { Journey } from '@/core/api/records/journey';
import { inRows } from '@/core/util/inRows';
import type { Id } from '@/core/util/read';
import { WP100, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Divider } from '@/ui/kit/layout/Divider';
import { Carousel } from '@/ui/kit/lists/Carousel';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { SongItem } from '@/ui/widgets/song/SongItem';

import { ArtistCard } from './ArtistCard';

interface Props {
  ads: SpotlightArtist;
  /** `undefined` for a guest. */
  idViewer: Id | undefined;
  /** Draws a line above the artist. */
  line: boolean;
  navigateTo: NavigateTo;
  refreshData: () => unknown;
}

const SONGS_PER_PAGE = 4;
/**
 * The width of one page together with the gap after it: the carousel gets `PAGE_WIDTH - WP4` as
 * the item width and WP4 as the gap.
 */
const PAGE_WIDTH = 0.92 * WP100;

/** One of the most popular artists, with their songs. */
export class TopArtistItem extends PureComponent<Props> {
  _open = () => this.props.navigateTo('ProfileScreenNoTab', { idUser: this.props.ads.id_user });

  /**
   * `borderInner` is set for all songs of a page except the last. On a page of four, these are the
   * indexes 0 to 2; a page with a single song has none.
   */
  _renderPage = (songs: readonly Journey[]) => {
    const { idViewer, navigateTo, refreshData } = this.props;
    return songs.map((song, index) => (
      <SongItem
        key={song.id_journey}
        song={song}
        // Hides the line above each song, because the lines are below the songs here.
        firstSong
        borderInner={index < songs.length - 1}
        idViewer={idViewer}
        isMine={song.id_user === idViewer}
        navigateTo={navigateTo}
        refreshData={refreshData}
      />
    ));
  };

  render() {
    const { ads, line } = this.props;
    return (
      <View>
        {line && <Divider />}
        <Touchable onPress={this._open} style={styles.artist}>
          <ArtistCard simpleListItem ads={ads} />
        </Touchable>
        <Carousel
          items={inRows(ads.song, SONGS_PER_PAGE)}
          keyExtractor={(songs) => songs[0]?.id_journey ?? ''}
          renderItem={this._renderPage}
          itemWidth={PAGE_WIDTH - WP4}
          gap={WP4}
          inset={WP4}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  artist: { marginHorizontal: WP4 },
});
