/*
 * Shows one complete spotlight list, either artists or songs, in a screen with a title and a menu.
 * The route name picks an entry of `LISTS`, and that entry decides what is requested, which
 * response field holds the rows and how the screen looks. The list loader owns the rows: it calls
 * `load` with paging values and reports pages through `onChange`, which copies them into the state
 * that `render` spreads into the list. For music, the header also shows songs that arrive with the
 * first page.
 */
import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getArtistSpotlight } from '@/core/api/endpoints/explore';
import { isAccepted } from '@/core/api/envelope';
import type { SpotlightArtist } from '@/core/api/records/artistSpotlight';
import type { Journey } from '@/core/api/records/journey';
import { sendSearch } from '@/core/api/sendRequest';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { SHIP_GREY } from '@/core/util/colors';
import { WP2, WP4, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { List } from '@/ui/kit/lists/List';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { ScreenRoute } from '@/ui/kit/screen/screenProps';
import { PersonPlaceholder } from '@/ui/kit/states/PersonPlaceholder';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';
import { SongItem } from '@/ui/widgets/song/SongItem';

import { ArtistCard } from './ArtistCard';
import { ArtistSpotlightMenus } from './artistSpotlightMenus';

/**
 * The keys must equal the route names, because the screen finds its entry by `route.name`. `show`
 * goes into the request, and `resultKey` names the response field with the rows. They differ for
 * music: the request asks for `new_music`, the rows come from `all_music`, and the response's own
 * `new_music` field feeds the header.
 */
const LISTS = {
  PopularArtistListScreen: { title: 'Popular Artist', show: 'popular_artist', resultKey: 'popular_artist', nextLimit: 10 },
  NewArtistListScreen: { title: 'New Artist', show: 'new_artist', resultKey: 'new_artist', nextLimit: 10 },
  NewMusicListScreen: { title: 'New Uploaded Music', show: 'new_music', resultKey: 'all_music', nextLimit: 5 },
} as const;

type Props = MemberScreenProps & { route: ScreenRoute };
type Row = SpotlightArtist | Journey;

interface State {
  page: PagedRows<Row>;
  /** The newest songs. They are shown above the list of all songs. */
  newMusic: readonly Journey[];
}

const isSong = (row: Row): row is Journey => 'id_journey' in row;
/**
 * The song check must come first. Songs have an `id_user` too, so two songs by one artist would
 * otherwise get the same key.
 */
const keyExtractor = (row: Row) => (isSong(row) ? row.id_journey : row.id_user);

const EmptyMessage = () => (
  <Text centered size="mini" color={SHIP_GREY} style={styles.nothing}>
    {'Maaf, untuk saat ini belum ada\nartist yang tersedia'}
  </Text>
);

/** The complete list for one section of the spotlight. The name of the route determines the section. */
class SpotlightListScreen extends Component<Props, State> {
  /**
   * Field initializers run from top to bottom, so this one must stay above `_rows` and `_isMusic`,
   * which read it, and `_rows` must stay above `state`. The cast means that the compiler does not
   * check the route name.
   */
  _list = LISTS[this.props.route.name as keyof typeof LISTS];

  _rows = createListLoader<Row>({
    keyExtractor,
    limit: 15,
    nextLimit: this._list.nextLimit,
    endsOnEmptyPage: true,
    onChange: (page) => this.setState({ page }),
    load: async (paging) => {
      const { show, resultKey } = this._list;
      const response = await sendSearch(getArtistSpotlight, { id_viewer: this.props.userData.id_user, show, ...paging });
      // `undefined` marks a request that was not accepted. An accepted response without rows gives
      // an empty array instead, so the loader can tell the two apart.
      if (!isAccepted(response)) return undefined;
      // Only a request that starts at row 0 replaces the songs in the header, so loading further
      // pages leaves them as they are.
      if (paging.start === 0) this.setState({ newMusic: response.result?.new_music ?? [] });
      return response.result?.[resultKey] ?? [];
    },
  });

  state: State = { page: this._rows.page, newMusic: [] };

  _isMusic = this._list.show === 'new_music';

  componentDidMount() {
    void this._rows.reload();
    // Load all pages, so that the member can continue at the same place.
    if (this._isMusic) this.props.onRefocus(this._rows.reloadAllPages);
  }

  _open = (idUser: string) => this.props.navigateTo('ProfileScreenNoTab', { idUser });

  _renderSong = (song: Journey, index: number) => {
    const {
      navigateTo,
      userData: { id_user: idViewer },
    } = this.props;
    return (
      <SongItem
        key={song.id_journey}
        showArtist
        song={song}
        firstSong={index === 0}
        idViewer={idViewer}
        isMine={song.id_user === idViewer}
        navigateTo={navigateTo}
        refreshData={this._rows.reloadAllPages}
        style={styles.row}
      />
    );
  };

  _renderRow = (row: Row, index: number) => {
    if (isSong(row)) return this._renderSong(row, index);
    return (
      <Touchable onPress={() => this._open(row.id_user)} style={styles.row}>
        <ArtistCard simpleListItem ads={row} />
      </Touchable>
    );
  };

  /**
   * Stays away until the page has rows. An empty array counts as rows, so the headings still
   * appear above the empty message.
   */
  _renderHeader() {
    const { page, newMusic } = this.state;
    if (!page.rows) return null;
    if (!this._isMusic)
      return (
        <View style={styles.heading}>
          <SectionHeading title="Semua" />
        </View>
      );
    return (
      <>
        <View style={styles.heading}>
          <SectionHeading title="Music Terbaru" />
        </View>
        {newMusic.length ? newMusic.map(this._renderSong) : <EmptyMessage />}
        <View style={styles.heading}>
          <SectionHeading title="Semua Musik" />
        </View>
      </>
    );
  }

  render() {
    const { userData, navigateBack, navigateTo } = this.props;
    return (
      <Container
        title={this._list.title}
        onBack={navigateBack}
        right={
          <MenuButton menu={ArtistSpotlightMenus} isForGuests={!this._isMusic} userData={userData} navigateTo={navigateTo} />
        }
      >
        <List
          {...this.state.page}
          keyExtractor={keyExtractor}
          renderRow={this._renderRow}
          placeholder={this._isMusic ? undefined : PLACEHOLDER}
          header={this._renderHeader()}
          empty={<EmptyMessage />}
          onRefresh={this._rows.reload}
          onEndReached={this._rows.loadMore}
        />
      </Container>
    );
  }
}

export default memberScreen<Props>(SpotlightListScreen);

/**
 * The components above can use these constants because they read them only while rendering, after
 * the whole module has run.
 */
const styles = StyleSheet.create({
  heading: { paddingTop: WP6, paddingBottom: WP2 },
  row: { marginHorizontal: WP4 },
  nothing: { paddingVertical: WP6 },
});

const PLACEHOLDER = <PersonPlaceholder />;
