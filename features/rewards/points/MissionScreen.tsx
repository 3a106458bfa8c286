import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getLuckyTovoCategory } from '@/core/api/endpoints/rewards';
import type { LuckyTovoMissionCategory } from '@/core/api/records/luckyTovoMission';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { GUN_METAL, PALE_WHITE, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP4, WP40, WP6 } from '@/core/util/sizes';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { MessageBar } from '@/ui/kit/screen/MessageBar';
import { PageScroll } from '@/ui/kit/screen/PageScroll';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Tabs } from '@/ui/kit/tabs/Tabs';
import { Text } from '@/ui/kit/texts/Text';

import { MissionCategoryCard } from './MissionCategoryCard';

const mapParams = (getParam: GetParam<'MissionScreen'>) => ({
  category: getParam('category', 'daily'),
  isExpired: getParam('isExpired', false),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;
type Kind = 'daily' | 'special';
type Categories = readonly LuckyTovoMissionCategory[];

interface State extends Record<Kind, LoadedRecord<Categories>> {
  index: number;
}

const TABS = [
  { key: 'daily', title: 'MISI HARIAN', heading: 'Misi Harian' },
  { key: 'special', title: 'MISI SPESIAL', heading: 'Misi Spesial' },
] as const;

const sumOf = (categories: Categories = []): number => categories.reduce((sum, { free_point: points }) => sum + points, 0);

/** Shows the categories of daily and special missions, and how many points these missions give. */
class MissionScreen extends Component<Props, State> {
  _categories = {
    daily: createRecordLoader<Categories>({
      onChange: (daily) => this.setState({ daily }),
      load: () => sendRequest(getLuckyTovoCategory, { category: 'daily' }),
    }),
    special: createRecordLoader<Categories>({
      onChange: (special) => this.setState({ special }),
      load: () => sendRequest(getLuckyTovoCategory, { category: 'special' }),
    }),
  };

  state: State = { daily: {}, special: {}, index: this.props.category === 'daily' ? 0 : 1 };

  componentDidMount() {
    this.props.onRefocus(this._getContent);
    this._getContent();
  }

  _getContent = () => {
    void this._categories.special.load();
    void this._categories.daily.load();
  };

  _onChangeTab = (index: number) => this.setState({ index });

  _openCategory = ({ id_mission_category: idMission }: LuckyTovoMissionCategory) =>
    this.props.navigateTo('MissionCategoryDetailScreen', { idMission, isExpired: this.props.isExpired });

  _renderTiles = (categories: readonly (LuckyTovoMissionCategory | undefined)[]) => (
    <View style={styles.tiles}>
      {categories.map((category, index) => (
        <MissionCategoryCard
          key={category?.id_mission_category ?? index}
          category={category}
          width={WP40}
          onPress={this._openCategory}
        />
      ))}
    </View>
  );

  _renderScene = (index: number) => {
    const tab = TABS[index];
    if (!tab) return null;
    const categories = this.state[tab.key];
    return (
      <PageScroll contentContainerStyle={styles.page}>
        <Text role="heading" size="large" weight={500} color={GUN_METAL}>
          {tab.heading}
        </Text>
        <Text size="mini" color={SHIP_GREY}>
          Dapatkan tambahan hingga
          <Text size="mini" weight={500} color={GUN_METAL}>{` ${sumOf(categories.record)} point `}</Text>
          dengan menyelesaikan misi dibawah ini
        </Text>
        <LoadedView
          {...categories}
          onRetry={this._categories[tab.key].load}
          placeholder={this._renderTiles([undefined, undefined])}
        >
          {this._renderTiles}
        </LoadedView>
      </PageScroll>
    );
  };

  render() {
    return (
      <Container title="Misi" onBack={this.props.navigateBack}>
        <Tabs tabs={TABS} index={this.state.index} onIndexChange={this._onChangeTab} renderPage={this._renderScene}>
          <MessageBar />
        </Tabs>
      </Container>
    );
  }
}

export default memberScreen<Props, Params>(MissionScreen, mapParams);

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: WP1, padding: WP4, backgroundColor: PALE_WHITE },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: WP4, paddingTop: WP6 },
});
