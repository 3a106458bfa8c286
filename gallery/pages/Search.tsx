import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getCity } from '@/core/api/endpoints/pickLists';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { createDebouncedSearch, DEBOUNCE_MS } from '@/core/services/loading/debouncedSearch';
import { WP4 } from '@/core/util/sizes';
import type { TabType } from '@/features/explore/search/searchTables';
import { SearchTabs } from '@/features/explore/search/unused/SearchTabs';
import { _enhancedNavigation, Container, Text } from '@/ui';
import { SearchHeader } from '@/ui/kit/headers/SearchHeader';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

import type { KitPage } from '../kitPage';
import { WithState } from '../WithState';

interface State {
  text: string;
  cities: readonly string[];
  isSearching: boolean;
}

const MIN_QUERY_LENGTH = 3;

class CitySearch extends Component<EnhancedScreenProps, State> {
  state: State = { text: '', cities: [], isSearching: false };

  _search = createDebouncedSearch<string, readonly string[]>({
    delayMs: DEBOUNCE_MS,
    send: async (text, cancelToken) => {
      const response = await sendRequest(getCity, { city_name: text, start: 0, limit: 6 }, { cancelToken });
      return isAccepted(response) ? response.result.map(({ city_name: name }) => name) : undefined;
    },
    onResponse: (cities) => this.setState((before) => ({ cities: cities ?? before.cities })),
    onChange: ({ pending }) => this.setState({ isSearching: !!pending }),
  });

  componentWillUnmount() {
    this._search.stop();
  }

  _type = (text: string) => {
    this.setState({ text });
    if (text.length >= MIN_QUERY_LENGTH) this._search.run(text);
    else this._search.stop();
  };

  _renderHeader = () => (
    <SearchHeader
      value={this.state.text}
      onChangeText={this._type}
      placeholder="Cari kota"
      onBack={this.props.navigateBack}
      onCancel={this.props.navigateBack}
      isSearching={this.state.isSearching}
    />
  );

  render() {
    return (
      <Container scrollable renderHeader={this._renderHeader}>
        <View style={styles.cities}>
          {this.state.cities.map((city) => (
            <Text key={city}>{city}</Text>
          ))}
        </View>
      </Container>
    );
  }
}

const Screen = _enhancedNavigation(CitySearch);

export const searchPages: readonly KitPage[] = [
  { title: 'Search', bare: true, render: (screen) => <Screen {...screen} /> },
  {
    title: 'SearchTabs',
    render: () => (
      <WithState<TabType> first="people">{(tab, setTab) => <SearchTabs activeTab={tab} onTabPress={setTab} />}</WithState>
    ),
  },
];

const styles = StyleSheet.create({ cities: { padding: WP4, gap: WP4 } });
