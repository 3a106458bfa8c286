import { PureComponent } from 'react';
import { View } from 'react-native';
import { connect } from 'react-redux';

import type { RootState } from '@/core/store/rootReducer';
import { searchActions } from '@/core/store/search';
import type { PeopleFilters } from '@/core/store/search';
import { titleCase } from '@/core/util/titleCase';
import { FilterChip } from '@/ui/widgets/FilterChip';
import { CAPITALIZED_JOB_SOURCE, CITY_SOURCE, GENRE_SOURCE } from '@/ui/widgets/pickers/pickSources';
import { SelectModalV3 } from '@/ui/widgets/pickers/SelectModalV3';

import { FilterBar } from './FilterBar';
import { CITY_SUGGESTIONS, GENRE_SUGGESTIONS, JOB_SUGGESTIONS } from './searchTables';

interface Props {
  peopleFilters: PeopleFilters;
  setPeopleFilter: typeof searchActions.setPeopleFilter;
}

const FILTERS = [
  {
    key: 'city_name',
    all: 'Semua Kota',
    header: 'Kota/Lokasi',
    placeholder: 'Coba cari Kota',
    ...CITY_SOURCE,
    reformatFromApi: titleCase,
    quickSearchTitle: 'Saran Pencarian Kota',
    quickSearchList: CITY_SUGGESTIONS,
  },
  {
    key: 'job_title',
    all: 'Semua Profesi',
    header: 'Profesi',
    placeholder: 'Coba cari Profesi',
    ...CAPITALIZED_JOB_SOURCE,
    quickSearchTitle: 'Saran Pencarian Profesi',
    quickSearchList: JOB_SUGGESTIONS,
  },
  {
    key: 'interest_name',
    all: 'Semua Genre',
    header: 'Genre',
    placeholder: 'Coba cari Genre',
    ...GENRE_SOURCE,
    // Don't change the spelling of genres. With `titleCase`, "K-Pop" would become "K Pop", and the search would find nobody.
    reformatFromApi: undefined,
    quickSearchTitle: 'Saran Pencarian Genre',
    quickSearchList: GENRE_SUGGESTIONS,
  },
] as const;

/** Filters for the people in the search results: city, profession and genre. */
class Bar extends PureComponent<Props> {
  _renderFilter = ({ key, all, ...picker }: (typeof FILTERS)[number]) => {
    const { peopleFilters, setPeopleFilter } = this.props;
    const chosen = peopleFilters[key];
    return (
      <View key={key}>
        <SelectModalV3
          {...picker}
          triggerComponent={<FilterChip text={chosen || all} active={chosen !== ''} />}
          createNew={false}
          closesWithQuickSearch
          showSelection
          selection={chosen}
          onRemoveSelection={() => setPeopleFilter({ [key]: '' })}
          onChange={(text) => setPeopleFilter({ [key]: text === all ? '' : text })}
        />
      </View>
    );
  };

  render() {
    return <FilterBar position={this.props.peopleFilters.interest_name ? 'end' : 0}>{FILTERS.map(this._renderFilter)}</FilterBar>;
  }
}

export const PeopleFilterBar = connect(({ search }: RootState) => ({ peopleFilters: search.peopleFilters }), {
  setPeopleFilter: searchActions.setPeopleFilter,
})(Bar);
