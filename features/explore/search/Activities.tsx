import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import type { RootState } from '@/core/store/rootReducer';
import { searchActions } from '@/core/store/search';
import { WP2, WP30, WP4, WP5 } from '@/core/util/sizes';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { ExploreComponent } from '@/ui/widgets/cards/ExploreComponent';
import { FilterChip } from '@/ui/widgets/FilterChip';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import type { SearchResultSection } from './fetchSearch';
import { FilterBar } from './FilterBar';
import { LEVEL1 } from './searchTables';

interface Props {
  data: readonly SearchResultSection[];
  /** If true, the member can filter the results by category. */
  withFilter: boolean;
  navigateTo: NavigateTo;
  activityFilter: string | null;
  position: number;
  setActivityFilter: typeof searchActions.setActivityFilter;
  setFilterPosition: typeof searchActions.setFilterPosition;
}

/** Shows all search results except people, grouped by category. */
class Sections extends PureComponent<Props> {
  /** The position of each filter chip, by the id of its section. */
  _chipPositions: Record<string, { x: number; y: number } | undefined> = {};

  _choose(id: string) {
    const { activityFilter, setActivityFilter, setFilterPosition } = this.props;
    setActivityFilter(id === activityFilter ? null : id);
    setFilterPosition({ key: 'activity', value: this._chipPositions[id] ?? { x: 0, y: 0 } });
  }

  _renderSection = ({ id, heading, data }: SearchResultSection) => (
    <View key={id} style={styles.section}>
      <SectionHeading title={heading} onSeeAll={LEVEL1[id]} />
      {data.map((ads) => (
        <View key={ads.id_ads} style={styles.card}>
          <ExploreComponent id={ads.id_ads} data={ads} navigateTo={this.props.navigateTo} />
        </View>
      ))}
    </View>
  );

  render() {
    const { data, withFilter, activityFilter, position } = this.props;
    const sections = data.filter((section) => section.data.length > 0);
    const hasChips = withFilter && sections.length > 1;
    // All tabs of the search use the same filter. If this tab has no filter chips, ignore the filter, because the member
    // couldn't remove it here.
    const chosen = hasChips ? sections.filter(({ id }) => id === activityFilter) : [];
    return (
      <>
        {hasChips && (
          <FilterBar position={position}>
            {sections.map(({ id, chip }) => (
              <FilterChip
                key={id}
                text={chip}
                active={id === activityFilter}
                onPress={() => this._choose(id)}
                onLayout={({ nativeEvent: { layout } }) => (this._chipPositions[id] = { x: layout.x, y: layout.y })}
              />
            ))}
          </FilterBar>
        )}
        {(chosen.length ? chosen : sections).map(this._renderSection)}
        <View style={styles.end} />
      </>
    );
  }
}

const mapState = ({ search }: RootState) => ({
  activityFilter: search.activityFilter,
  position: search.filterPosition.activity.x,
});

export const Activities = connect(mapState, {
  setActivityFilter: searchActions.setActivityFilter,
  setFilterPosition: searchActions.setFilterPosition,
})(Sections);

const styles = StyleSheet.create({
  section: { gap: WP2, paddingTop: WP5 },
  card: { marginHorizontal: WP4 },
  end: { height: WP30 },
});
