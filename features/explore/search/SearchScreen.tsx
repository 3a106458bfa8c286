import { Component } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import { ErrorReporter } from '@/core/platform/errorReporter';
import { createDebouncedSearch, DEBOUNCE_MS } from '@/core/services/loading/debouncedSearch';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { KEY_RECENT_SEARCH } from '@/core/storage/keys';
import { getRecent, pushRecent } from '@/core/storage/localStorage';
import type { RootState } from '@/core/store/rootReducer';
import { searchActions } from '@/core/store/search';
import type { SearchState } from '@/core/store/search';
import { afterInteractions } from '@/core/util/afterInteractions';
import { isEqualObject } from '@/core/util/isEqualObject';
import { readText } from '@/core/util/read';
import { WP20 } from '@/core/util/sizes';
import { withTimeout } from '@/core/util/withTimeout';
import { SearchHeader } from '@/ui/kit/headers/SearchHeader';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Loader } from '@/ui/kit/states/Loader';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { CustomTabBar } from '@/ui/kit/tabs/CustomTabBar';
import { SlidingPages } from '@/ui/kit/tabs/SlidingPages';

import { Activities } from './Activities';
import { fetchSearch, fetchSuggestions, canSearch, NOTHING_FOUND } from './fetchSearch';
import type { SearchResults, PersonKind, SearchQuery } from './fetchSearch';
import { PeopleFilterBar } from './PeopleFilterBar';
import { Peoples } from './Peoples';
import { Recents } from './Recents';
import { SearchEmpty } from './SearchEmpty';
import { TABS } from './searchTables';
import type { TabType } from './searchTables';

type Props = MemberOnlyScreenProps &
  Pick<SearchState, 'currentTab' | 'isSearching' | 'peopleFilters' | 'query'> &
  typeof searchActions;

interface State {
  /** "all" is for the results that are shown while no tab is selected. */
  results: Partial<Record<TabType | 'all', { searchQuery: SearchQuery; found: SearchResults }>>;
  suggestions: Partial<Record<TabType, LoadedRecord<SearchResults>>>;
  /** The last search, if it failed. */
  failed?: SearchQuery;
}

const TIMEOUT_MS = 10_000;

const isEmpty = ({ people, artist, sections }: SearchResults): boolean =>
  !people.length && !artist.length && !sections.some(({ data }) => data.length);

/** Searches for people and for the content of all features. */
class SearchScreen extends Component<Props, State> {
  state: State = { results: {}, suggestions: {} };

  _search = createDebouncedSearch<SearchQuery, SearchResults>({
    send: async (searchQuery, cancelToken) => {
      this.props.setSearchingState(true);
      const before = this.state.results.people?.found ?? NOTHING_FOUND;
      const found = await withTimeout(fetchSearch(searchQuery, before, this.props.userData.id_user, cancelToken), TIMEOUT_MS);
      if (found !== null) return found;
      ErrorReporter.notify(
        new Error(
          `Advanced search time exceed 10s, user has been offered to retry the request. Keyword : "${searchQuery.keyword}"`,
        ),
      );
      return undefined;
    },
    onResponse: (found, searchQuery) => found && this._showResults(found, searchQuery),
    onChange: ({ pending, failed }) => {
      // `isSearching` only becomes true in `send`, because the old results stay visible until the member stops typing.
      if (!pending) this.props.setSearchingState(false);
      this.setState({ failed });
    },
  });

  _suggestions = {
    people: this._createSuggestionLoader('people'),
    activity: this._createSuggestionLoader('activity'),
    video: this._createSuggestionLoader('video'),
    podcast: this._createSuggestionLoader('podcast'),
    news: this._createSuggestionLoader('news'),
  };

  _createSuggestionLoader(type: TabType) {
    return createRecordLoader<SearchResults>({
      onChange: (loaded) => this.setState(({ suggestions }) => ({ suggestions: { ...suggestions, [type]: loaded } })),
      load: () => fetchSuggestions(type, this.props.userData.id_user),
    });
  }

  componentDidMount() {
    afterInteractions(() => Object.values(this._suggestions).forEach((suggestions) => void suggestions.load()));
    this._startSearch({ isTyping: true });
  }

  componentDidUpdate(before: Props) {
    const { peopleFilters, query } = this.props;
    const tab = this._tab();
    if (this.props.currentTab !== before.currentTab) {
      if (tab && this.state.suggestions[tab]?.failure) void this._suggestions[tab].load();
      this._startSearch({ isTyping: false });
    } else if (!isEqualObject(peopleFilters, before.peopleFilters)) {
      this._startSearch({ isTyping: false });
    } else if (query !== before.query) {
      this._startSearch({ isTyping: true });
    }
  }

  componentWillUnmount() {
    this._search.stop();
    this._onCancel();
  }

  _tab(): TabType | null {
    return TABS.find(({ type }) => type === this.props.currentTab)?.type ?? null;
  }

  /** Returns the search that matches the text field, the tab and the filters. */
  _searchQuery(): SearchQuery {
    const { peopleFilters, query } = this.props;
    const tab = this._tab();
    return { tab, keyword: query, filters: tab === 'people' ? peopleFilters : undefined };
  }

  /**
   * Starts the search for the current input, unless its results are already shown. While the member is typing, the search
   * waits for a pause, and the old results stay visible until the new ones arrive. They disappear at once if the text is too
   * short for a search, or after any other change, for example of the tab.
   */
  _startSearch({ isTyping }: { isTyping: boolean }) {
    this._search.stop();
    const searchQuery = this._searchQuery();
    const view = searchQuery.tab ?? 'all';
    const shown = this.state.results[view];
    if (shown && isEqualObject(shown.searchQuery, searchQuery)) return;
    const isSearchable = canSearch(searchQuery);
    if (isSearchable) this._search.run(searchQuery, isTyping ? DEBOUNCE_MS : 0);
    // If the last search found nothing, the screen says so and mentions the text in the field. So remove this message at once.
    const keepsResults = isTyping && isSearchable && !!shown && !isEmpty(shown.found);
    if (!keepsResults) this.setState(({ results }) => ({ results: { ...results, [view]: undefined } }));
  }

  _showResults(found: SearchResults, searchQuery: SearchQuery) {
    const { more: _more, ...shownQuery } = searchQuery;
    this.setState(({ results }) => ({
      results: { ...results, [searchQuery.tab ?? 'all']: { searchQuery: shownQuery, found } },
    }));
    const { keyword } = searchQuery;
    if (keyword && (found.people.length || found.sections.length)) void this._saveRecent(keyword);
  }

  async _saveRecent(keyword: string) {
    try {
      await pushRecent(KEY_RECENT_SEARCH, keyword);
      const recents = await getRecent(KEY_RECENT_SEARCH);
      this.props.setRecentSearch(recents.map((text) => readText(text)).filter(Boolean));
    } catch {
      // If the keyword can't be saved, the results of the search are shown anyway. So ignore the error.
    }
  }

  _retry = () => {
    const { failed } = this.state;
    if (failed) this._search.run(failed);
  };

  _onMore = (more: PersonKind) => {
    const current = this.state.results.people;
    // If the member has just changed the text, the search for the new text starts soon.
    if (!current || this.props.isSearching || current.searchQuery.keyword !== this.props.query) return;
    this._search.run({ ...current.searchQuery, more });
  };

  _onCancel = () => {
    this.props.setCurrentTab(null);
    this.props.setQuery('');
  };

  _onBack = () => this.props.navigateTo('ExploreStack', { screen: 'ExploreScreen', pop: true });

  _onTab = (index: number) => this.props.setCurrentTab(TABS[index]?.type ?? null);

  _renderFound(found: SearchResults, tab: TabType | null): ReactNode {
    const { navigateTo, isSearching } = this.props;
    const { failed } = this.state;
    if (isEmpty(found)) return tab && !isSearching && <SearchEmpty />;
    return (
      <>
        <Peoples found={found} onMore={this._onMore} failed={failed?.more} onRetry={this._retry} navigateTo={navigateTo} />
        <Activities data={found.sections} withFilter={!!tab} navigateTo={navigateTo} />
      </>
    );
  }

  _renderResults(tab: TabType | null): ReactNode {
    const { isSearching } = this.props;
    const { failed, results } = this.state;
    const found = results[tab ?? 'all']?.found;
    const hasFailed = !!failed && failed.tab === tab;
    // If there are neither results nor an error, a request is running or will be sent soon. So show a spinner. If no tab is
    // selected, the spinner also replaces the old results while a new search is running.
    if (found ? isSearching && !tab : !hasFailed)
      return (
        <View style={styles.waiting}>
          <Loader isLoading size="mini" />
        </View>
      );
    return (
      <>
        {/* If more results of a list couldn't be loaded, the error is shown at the end of that list. */}
        {hasFailed && !failed.more && <LoadFailed small onRetry={this._retry} />}
        {found && this._renderFound(found, tab)}
      </>
    );
  }

  _renderContent(tab: TabType | null): ReactNode {
    const { peopleFilters, query } = this.props;
    if (canSearch({ tab, keyword: query, filters: peopleFilters })) return this._renderResults(tab);
    if (!tab) return <Recents />;
    return (
      <LoadedView small {...this.state.suggestions[tab]} onRetry={this._suggestions[tab].load}>
        {(suggested) => this._renderFound(suggested, tab)}
      </LoadedView>
    );
  }

  _renderPage = (index: number) => {
    const tab = TABS[index - 1]?.type ?? null;
    return (
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
      >
        {tab === 'people' && <PeopleFilterBar />}
        {this._renderContent(tab)}
      </ScrollView>
    );
  };

  _renderHeader = () => {
    const { currentTab, isSearching, query, setQuery } = this.props;
    return (
      <SearchHeader
        value={query}
        onChangeText={setQuery}
        placeholder="Coba cari Artist"
        onBack={this._onBack}
        onCancel={this._onCancel}
        canCancel={!!currentTab}
        isSearching={isSearching}
      >
        <CustomTabBar variant="search" routes={TABS} activeIndex={this._index()} onPress={this._onTab} />
      </SearchHeader>
    );
  };

  /** Returns -1 if no tab is selected. */
  _index = () => TABS.findIndex(({ type }) => type === this.props.currentTab);

  render() {
    return (
      <Container renderHeader={this._renderHeader}>
        <BackGuard isSwipeEnabled onBack={this._onBack} />
        <SlidingPages index={this._index() + 1} count={TABS.length + 1} renderPage={this._renderPage} />
      </Container>
    );
  }
}

const mapState = ({ search: { currentTab, isSearching, peopleFilters, query } }: RootState) => ({
  currentTab,
  isSearching,
  peopleFilters,
  query,
});

export default connect(mapState, searchActions)(memberOnlyScreen<Props>(SearchScreen));

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: WP20 },
  waiting: { alignItems: 'center', paddingTop: WP20 },
});
