import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getArtistSpotlight } from '@/core/api/endpoints/explore';
import { getLogActivity, postDeleteLogActivity, postLogArtistSpotlight } from '@/core/api/endpoints/logs';
import { isAccepted } from '@/core/api/envelope';
import type { ArtistSearch } from '@/core/api/records/artistSearch';
import type { FollowEntry } from '@/core/api/records/followEntry';
import { sendRequest, sendSearch } from '@/core/api/sendRequest';
import { createDebouncedSearch } from '@/core/services/loading/debouncedSearch';
import type { SearchStatus } from '@/core/services/loading/debouncedSearch';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { afterInteractions } from '@/core/util/afterInteractions';
import { RED_GOOGLE, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP2, WP4, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SearchHeader } from '@/ui/kit/headers/SearchHeader';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { Loader } from '@/ui/kit/states/Loader';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { ArtistCard } from './ArtistCard';

type Artists = readonly FollowEntry[];

interface SearchQuery {
  text: string;
  show: 'search_artist' | 'search_suggestion';
  start: number;
}

interface State {
  q: string;
  result: Artists;
  suggestions: Artists;
  recents: LoadedRecord<readonly ArtistSearch[]>;
  /** True if the last page was full, so there may be more results. */
  showMore: boolean;
  search: SearchStatus<SearchQuery>;
}

const PAGE_SIZE = 5;
const MIN_QUERY_LENGTH = 2;
const SUGGESTION_DELAY_MS = 450;
const NO_RESULTS = { result: [], suggestions: [], showMore: false };

/** Searches for artists by name. Also lists the artists whose profiles the member has recently opened from this screen. */
class ArtistSpotlightSearchScreen extends Component<MemberOnlyScreenProps, State> {
  _search = createDebouncedSearch<SearchQuery, Artists>({
    delayMs: 750,
    send: async ({ text, show, start }, cancelToken) => {
      const id_viewer = this.props.userData.id_user;
      const named = show === 'search_artist' && { search: text };
      const response = await sendSearch(
        getArtistSpotlight,
        { show, ...named, id_viewer, start, limit: PAGE_SIZE },
        { cancelToken },
      );
      if (!isAccepted(response)) return undefined;
      return response.result?.[show === 'search_artist' ? 'artist' : 'suggestion'] ?? [];
    },
    onResponse: (found, searchQuery) => found && this._showResults(found, searchQuery),
    onChange: (search) => this.setState({ search }),
  });

  _recents = createRecordLoader<readonly ArtistSearch[]>({
    onChange: (recents) => this.setState({ recents }),
    load: () => {
      const id_viewer = this.props.userData.id_user;
      return sendRequest(getLogActivity, { type: 'search_artist', id_viewer, start: 0, limit: PAGE_SIZE });
    },
  });

  state: State = { q: '', ...NO_RESULTS, recents: this._recents.loaded, search: {} };

  componentDidMount() {
    afterInteractions(() => void this._recents.load());
  }

  componentWillUnmount() {
    this._search.stop();
  }

  _showResults(found: Artists, searchQuery: SearchQuery) {
    if (searchQuery.show === 'search_suggestion') return this.setState({ suggestions: found });
    const knownIds = new Set(this.state.result.map(({ id_user: id }) => id));
    const result = [...this.state.result, ...found.filter(({ id_user: id }) => !knownIds.has(id))];
    this.setState({ result, showMore: found.length >= PAGE_SIZE });
    if (!result.length) this._search.run({ ...searchQuery, show: 'search_suggestion', start: 0 }, SUGGESTION_DELAY_MS);
  }

  _handleSearch = (q: string) => {
    this.setState({ q });
    const isSearchable = q.length >= MIN_QUERY_LENGTH;
    if (isSearchable) this._search.run({ text: q, show: 'search_artist', start: 0 });
    else this._search.stop();
    // If the text has become too short for a search, the results stay until the field is empty.
    if (!q || isSearchable) this.setState(NO_RESULTS);
  };

  _showMore = () => {
    this._search.run({ text: this.state.q, show: 'search_artist', start: this.state.result.length }, 0);
  };

  _retry = () => {
    const { failed } = this.state.search;
    if (failed) this._search.run(failed, 0);
  };

  _open = (idUser: string) => this.props.navigateTo('ProfileScreenNoTab', { idUser });

  _visitProfile = async (idUser: string) => {
    this._open(idUser);
    await sendRequest(postLogArtistSpotlight, { id_viewer: this.props.userData.id_user, id_user: idUser });
    void this._recents.load();
  };

  _removeRecent = async (id_log_activity: string) => {
    this._recents.update((recents) => recents.filter((recent) => recent.id_log_activity !== id_log_activity));
    await sendRequest(postDeleteLogActivity, { id_log_activity });
    // If the service hasn't deleted the entry, this shows it in the list again.
    void this._recents.load();
  };

  _renderArtist = (artist: FollowEntry) => (
    <Touchable key={artist.id_user} onPress={() => void this._visitProfile(artist.id_user)} style={styles.row}>
      <ArtistCard simpleListItem ads={artist} />
    </Touchable>
  );

  _renderRecent = (recent: ArtistSearch) => (
    <View key={recent.id_log_activity} style={[styles.row, styles.recent]}>
      <Touchable onPress={() => this._open(recent.id_user)} style={styles.visited}>
        <ArtistCard simpleListItem ads={recent} />
      </Touchable>
      <Icon
        centered
        name="close"
        size="small"
        color={SHIP_GREY_CALM}
        accessibilityLabel={`Hapus ${recent.full_name}`}
        onPress={() => void this._removeRecent(recent.id_log_activity)}
      />
    </View>
  );

  _renderFound() {
    const {
      q,
      result,
      showMore,
      search: { pending, failed },
    } = this.state;
    return (
      <>
        {result.map(this._renderArtist)}
        {pending && (
          <View style={styles.waiting}>
            <Loader isLoading size="mini" />
          </View>
        )}
        {showMore && q.length >= MIN_QUERY_LENGTH && !pending && !failed && (
          <Touchable onPress={this._showMore} style={styles.more}>
            <Text centered size="mini" weight={500} color={RED_GOOGLE}>
              Tampilkan lainnya
            </Text>
          </Touchable>
        )}
        {failed && <LoadFailed small onRetry={this._retry} />}
      </>
    );
  }

  _renderHeader = () => (
    <SearchHeader
      value={this.state.q}
      onChangeText={this._handleSearch}
      placeholder="Coba cari Artist"
      onBack={this.props.navigateBack}
      onCancel={this.props.navigateBack}
    />
  );

  render() {
    const {
      suggestions,
      recents: { record: recents = [] },
    } = this.state;
    return (
      <Container scrollable isAvoidingView scrollBackgroundColor={WHITE} renderHeader={this._renderHeader}>
        {this._renderFound()}
        {suggestions.length > 0 && (
          <View style={styles.block}>
            <SectionHeading title="Saran Pencarian" />
            {suggestions.map(this._renderArtist)}
          </View>
        )}
        {recents.length > 0 && (
          <View style={styles.block}>
            <SectionHeading title="Pencarian Terakhir" />
            {recents.map(this._renderRecent)}
          </View>
        )}
      </Container>
    );
  }
}

export default memberOnlyScreen(ArtistSpotlightSearchScreen);

const styles = StyleSheet.create({
  row: { marginHorizontal: WP4 },
  recent: { flexDirection: 'row', alignItems: 'center', gap: WP2 },
  visited: { flex: 1 },
  block: { paddingTop: WP6 },
  more: { minHeight: 44, justifyContent: 'center' },
  waiting: { alignItems: 'center', paddingVertical: WP6 },
});
