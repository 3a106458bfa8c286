import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAdsCollab } from '@/core/api/endpoints/collaborations';
import { getSettingDetail } from '@/core/api/endpoints/settings';
import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { CollabScreenData } from '@/core/api/records/collabScreenData';
import { sendRequest } from '@/core/api/sendRequest';
import type { PictureSource } from '@/core/platform/picture';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { createDebouncedSearch, DEBOUNCE_MS } from '@/core/services/loading/debouncedSearch';
import { GUN_METAL } from '@/core/util/colors';
import { readText, readTexts } from '@/core/util/read';
import { WP2, WP3, WP4, WP40, WP5, WP60 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SearchHeader } from '@/ui/kit/headers/SearchHeader';
import { List } from '@/ui/kit/lists/List';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { PageScroll } from '@/ui/kit/screen/PageScroll';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { Loader } from '@/ui/kit/states/Loader';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { Text } from '@/ui/kit/texts/Text';
import { PickerChip } from '@/ui/widgets/pickers/PickerChip';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { CityRow } from './CityRow';
import { CollaboratorCard } from './CollaboratorCard';
import { ProjectRow } from './ProjectRow';
import { resultsOf, keyOfRow, SEARCH_PAGE_SIZE, searchRows, withPage } from './searchRows';
import type { CollaborationSearchResults, SearchRow, SectionName } from './searchRows';

/** `location` is the city that is selected when the screen opens. */
const mapParams = (getParam: GetParam<'SearchCollaborationScreen'>) => ({ location: readText(getParam('location', '')) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

interface SearchQuery {
  /** "all" for a new search, or the section whose next page is loaded. */
  show: SectionName | 'all';
  start: number;
}

interface State {
  q: string;
  /** An empty string means all cities. */
  location: string;
  searchSuggestions: readonly string[];
  /** Only set while the app waits for the member to stop typing, and while a request is running. */
  pending?: SearchQuery;
  /** The results of the last search. `undefined` before the first search, while searching, and if the search has failed. */
  results?: CollaborationSearchResults;
  /** Only set if the last search has failed. */
  failure?: { message?: string };
}

const NO_RESULTS = { results: undefined, failure: undefined };
const MIN_QUERY_LENGTH = 3;
const CHIP_DELAY_MS = 500;
const TITLES: Readonly<Record<SectionName, string>> = { collaboration: 'Collaboration', collaborator: 'Collaborator' };
const NOT_FOUND_PICTURE: PictureSource = require('@/assets/images/emptyMagnifier.png');

/** Searches for projects and people by text, by city or by both. */
class SearchCollaborationScreen extends Component<Props, State> {
  state: State = { q: '', location: this.props.location, searchSuggestions: [] };

  _search = createDebouncedSearch<SearchQuery, ApiResult<CollabScreenData>>({
    send: ({ show, start }, cancelToken) => {
      // The request is sent after a delay, and the member may have changed the text in the meantime. So read the text from the
      // state here, and don't pass it from `_performSearch`.
      const { q, location } = this.state;
      const { id_user } = this.props.userData;
      return sendRequest(
        getAdsCollab,
        { search: q, id_user, show, location_name: location, start, limit: SEARCH_PAGE_SIZE },
        { cancelToken },
      );
    },
    onResponse: (response, { show }) => {
      if (response && isAccepted(response)) this._showPage(response.result, show);
      else if (show === 'all') this.setState({ failure: { message: response?.message } });
      else alertMessage(null, response?.message);
    },
    onChange: ({ pending }) => this.setState({ pending }),
  });

  componentDidMount() {
    void this._getSuggestions();
  }

  componentWillUnmount() {
    this._search.stop();
  }

  async _getSuggestions() {
    const response = await sendRequest(getSettingDetail, { setting_name: 'collaboration', key_name: 'search_suggestion' });
    if (isAccepted(response)) this.setState({ searchSuggestions: readTexts(response.result.value) });
  }

  _performSearch = (pause = 0) => {
    this.setState(NO_RESULTS);
    this._search.run({ show: 'all', start: 0 }, pause);
  };

  _showPage(page: CollabScreenData, show: SearchQuery['show']) {
    const { results } = this.state;
    if (show === 'all') this.setState({ results: resultsOf(page) });
    else if (results) this.setState({ results: { ...results, [show]: withPage(results[show], show, page) } });
  }

  /** Clears the text, the city and the results. The screen then shows suggested search texts. */
  _reset = () => {
    this._search.stop();
    this.setState({ q: '', location: '', ...NO_RESULTS });
  };

  _handleAutoSearch = (q: string) => {
    if (!q && !this.state.location) {
      this._reset();
      return;
    }
    this.setState({ q });
    // One or two letters don't start a new search. But if an earlier search is still waiting to send its request, the request
    // will contain these letters. An empty text starts a search for everything in the selected city.
    if (!q || q.length >= MIN_QUERY_LENGTH) this._performSearch(DEBOUNCE_MS);
  };

  _searchSuggestion = (q: string) => {
    this.setState({ q });
    this._performSearch(CHIP_DELAY_MS);
  };

  _onChangeLocation = (location: string) => {
    if (!location && !this.state.q) this._reset();
    else this.setState({ location }, this._performSearch);
  };

  _onRetry = () => this._performSearch();

  _loadMore(show: SectionName) {
    const { results, pending } = this.state;
    if (results && !pending) this._search.run({ show, start: results[show].matches.length });
  }

  _adItem = (row: SearchRow) => {
    const { userData, navigateTo } = this.props;
    switch (row.type) {
      case 'project':
        return <ProjectRow ads={row.ads} myId={userData.id_user} navigateTo={navigateTo} />;
      case 'person':
        return (
          <Touchable isLarge onPress={() => navigateTo('ProfileScreenNoTab', { idUser: row.ads.id_user })}>
            <CollaboratorCard simpleListItem ads={row.ads} />
          </Touchable>
        );
      case 'heading':
        return (
          <View style={styles.heading}>
            <SectionHeading title={TITLES[row.section]} />
          </View>
        );
      case 'more':
        return this._loadMoreButton(row.section);
    }
  };

  _loadMoreButton = (section: SectionName) => (
    <View style={styles.more}>
      {this.state.pending?.show === section ? (
        <Loader isLoading size="mini" />
      ) : (
        <IconTextLink text="Lihat lainnya" icon="plus" onPress={() => this._loadMore(section)} style={styles.link} />
      )}
    </View>
  );

  _renderSuggestion = (text: string) => <PickerChip key={text} title={text} onPress={() => this._searchSuggestion(text)} />;

  _renderSuggestions() {
    const { searchSuggestions } = this.state;
    if (!searchSuggestions.length) return null;
    return (
      <PageScroll
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.suggestions}
      >
        <Text role="heading" weight={500} color={GUN_METAL}>
          Saran Pencarian
        </Text>
        <View style={styles.chips}>{searchSuggestions.map(this._renderSuggestion)}</View>
      </PageScroll>
    );
  }

  _renderNothing = () => (
    <EmptyV3
      image={NOT_FOUND_PICTURE}
      imageWidth={WP40}
      message={'Maaf, untuk saat ini belum ada\nkolaborasi yang tersedia'}
      actions={
        <View style={styles.actions}>
          <MainButton text="Buat Kolaborasi" onPress={() => this.props.navigateTo('CollaborationForm')} />
          <ButtonV2 text="Coba Cari Lagi" textSize="mini" onPress={this._reset} style={styles.again} />
        </View>
      }
    />
  );

  _renderResults() {
    const { q, location, pending, failure, results } = this.state;
    if (!q && !location) return this._renderSuggestions();
    if (pending?.show === 'all') {
      return (
        <View style={styles.more}>
          <Loader isLoading size="mini" />
        </View>
      );
    }
    if (failure) return <LoadFailed message={failure.message} onRetry={this._onRetry} />;
    if (!results) return null;
    return (
      <List
        rows={searchRows(results)}
        extraData={pending}
        keyExtractor={keyOfRow}
        renderRow={this._adItem}
        empty={q ? this._renderNothing() : null}
        contentContainerStyle={styles.list}
      />
    );
  }

  _headerSearch() {
    const { q, location } = this.state;
    const { navigateBack } = this.props;
    return (
      <SearchHeader
        value={q}
        onChangeText={this._handleAutoSearch}
        placeholder="Coba cari Kolaborasi"
        onBack={navigateBack}
        onCancel={navigateBack}
      >
        <CityRow city={location} onChange={this._onChangeLocation} />
      </SearchHeader>
    );
  }

  render() {
    // Pass a new function on each render. If the function stayed the same, `Container` might not re-render the header with
    // the typed text.
    return <Container renderHeader={() => this._headerSearch()}>{this._renderResults()}</Container>;
  }
}

export default memberScreen<Props, Params>(SearchCollaborationScreen, mapParams);

const styles = StyleSheet.create({
  suggestions: { padding: WP4, gap: WP3 },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  heading: { paddingTop: WP5, paddingBottom: WP3 },
  more: { alignItems: 'center', paddingVertical: WP2 },
  link: { marginHorizontal: WP4 },
  actions: { width: WP60, gap: WP2, paddingTop: WP4 },
  again: { minHeight: 46, borderRadius: 9 },
  list: { paddingBottom: WP5 },
});
