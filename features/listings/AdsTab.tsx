import { Component } from 'react';
import { StyleSheet } from 'react-native';

import { getAds } from '@/core/api/endpoints/listings';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { SHIP_GREY } from '@/core/util/colors';
import { WP10, WP20 } from '@/core/util/sizes';
import { List } from '@/ui/kit/lists/List';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { AdBanner } from './AdBanner';
import { adCards } from './adCards';
import { adPlaceholders } from './adPlaceholders';
import { CollaborationFilter } from './CollaborationFilter';
import type { ProjectFilters } from './CollaborationFilter';

interface Props {
  category: string;
  /** The profession by which collaborations are filtered at first. An empty string means no filter. */
  profession: string;
  navigateTo: NavigateTo;
  navigateBack: () => void;
}

interface State {
  ads: LoadedRecord<readonly AdRecord[]>;
  /** Only sent for collaborations. `undefined` until the member chooses a filter. */
  filters?: ProjectFilters;
}

const FIRST_PAGE = { start: 0, limit: 50 };
const NO_FILTERS: ProjectFilters = { profession_name: '', location_name: '' };
const keyExtractor = ({ id_ads: id }: AdRecord) => id;

/** The listings of one category, below the banner of that category. */
export class AdsTab extends Component<Props, State> {
  _ads = createRecordLoader<readonly AdRecord[]>({
    onChange: (ads) => this.setState({ ads }),
    load: () => {
      const { category } = this.props;
      const filters = category === 'collaboration' ? this.state.filters : undefined;
      return sendRequest(getAds, { ...filters, status: 'active', category, ...FIRST_PAGE });
    },
  });

  state: State = {
    ads: this._ads.loaded,
    filters: this.props.profession ? { ...NO_FILTERS, profession_name: this.props.profession } : undefined,
  };

  componentDidMount() {
    void this._ads.load();
  }

  _onFilter = (filters: ProjectFilters) => this.setState({ filters }, () => void this._ads.load());

  _renderRow = (ads: AdRecord) => {
    const AdsItem = adCards[this.props.category];
    return AdsItem && <AdsItem ads={ads} navigateTo={this.props.navigateTo} />;
  };

  render() {
    const { category, navigateTo, navigateBack } = this.props;
    const { ads, filters = NO_FILTERS } = this.state;
    return (
      <List
        rows={ads.record}
        hasFailed={ads.failure !== undefined}
        keyExtractor={keyExtractor}
        renderRow={this._renderRow}
        numColumns={category === 'band' ? 2 : 1}
        onRefresh={this._ads.load}
        onBack={navigateBack}
        header={
          <>
            <AdBanner category={category} navigateTo={navigateTo} />
            {category === 'collaboration' && <CollaborationFilter filters={filters} onChange={this._onFilter} />}
          </>
        }
        placeholder={adPlaceholders[category]}
        empty={EMPTY}
        contentContainerStyle={styles.end}
      />
    );
  }
}

const styles = StyleSheet.create({
  none: { paddingVertical: WP10 },
  end: { paddingBottom: WP20 },
});

const EMPTY = (
  <Text centered size="mini" color={SHIP_GREY} style={styles.none}>
    No item found
  </Text>
);
