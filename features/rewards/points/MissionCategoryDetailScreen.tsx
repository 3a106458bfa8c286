import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { getLuckyTovoMission } from '@/core/api/endpoints/rewards';
import type { LuckyTovoMission, LuckyTovoMissionList } from '@/core/api/records/luckyTovoMission';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { GUN_METAL, PUMPKIN_DARK, SHIP_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import { WP10, WP100, WP2, WP3, WP4, WP40, WP5, WP6, WP60 } from '@/core/util/sizes';
import { HorizontalLine } from '@/ui/kit/layout/HorizontalLine';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { HeaderImage } from '@/ui/kit/screen/HeaderImage';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { TopInset } from '@/ui/kit/screen/TopInset';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { MissionDeadline } from './MissionDeadline';
import { MissionItem } from './MissionItem';
import { openMission } from './openMission';

const mapParams = (getParam: GetParam<'MissionCategoryDetailScreen'>) => ({
  idMission: readId(getParam('idMission', '')),
  isExpired: getParam('isExpired', false),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

const BANNER_RATIO = 30 / 13;

const SKELETON = [
  { width: WP100, height: WP100 / BANNER_RATIO, marginBottom: WP6, borderRadius: 0 },
  { width: WP60, height: WP5, marginLeft: WP4, marginBottom: WP3 },
  { width: WP40, height: WP4, marginLeft: WP4, marginBottom: WP6 },
];

const Placeholder = () => (
  <>
    <TopInset />
    <Skeleton layout={SKELETON} />
    {[0, 1, 2].map((index) => (
      <View key={index} style={styles.waiting}>
        <MissionItem />
      </View>
    ))}
  </>
);

const Detail = ({ icon, color, children }: { icon: string; color: string; children: ReactNode }) => (
  <View style={styles.fact}>
    <Icon centered name={icon} type="MaterialCommunityIcons" size="large" color={color} />
    <Text size="mini" color={SHIP_GREY} style={styles.factText}>
      {children}
    </Text>
  </View>
);

/** Lists the missions of one category and shows how much time is left for them. */
class MissionCategoryDetailScreen extends Component<Props, { missions: LoadedRecord<LuckyTovoMissionList> }> {
  _missions = createRecordLoader<LuckyTovoMissionList>({
    onChange: (missions) => this.setState({ missions }),
    load: () =>
      sendRequest(getLuckyTovoMission, { id_mission_category: this.props.idMission, id_user: this.props.userData.id_user }),
  });

  state = { missions: this._missions.loaded };

  componentDidMount() {
    this.props.onRefocus(this._missions.load);
    void this._missions.load();
  }

  _onRefresh = async () => {
    if (!(await this._missions.load()) && this._missions.loaded.record) alertMessage();
  };

  _onPressMissionItem = ({ link }: LuckyTovoMission) => void openMission(link, this.props.navigateTo);

  _renderMissions = ({ detail, list }: LuckyTovoMissionList) => {
    const { isExpired } = this.props;
    return (
      <>
        <HeaderImage source={{ uri: detail.banner }} aspectRatio={BANNER_RATIO} />
        <View style={[SHADOW_STYLE.shadowThin, styles.card]}>
          <Text role="heading" size="large" weight={600} color={GUN_METAL}>
            {detail.name}
          </Text>
          <Text size="mini" color={SHIP_GREY}>
            {detail.description}
          </Text>
          <HorizontalLine width="100%" />
          <Detail icon="music-circle" color={PUMPKIN_DARK}>
            Total Point:
            <Text size="mini" weight={500} color={GUN_METAL}>
              {` ${list.reduce((sum, { total_point: points }) => sum + points, 0)} poin `}
            </Text>
          </Detail>
          <HorizontalLine width="100%" />
          <Detail icon="clock-outline" color={SHIP_GREY_CALM}>
            {isExpired ? 'Program telah berakhir' : <MissionDeadline endDate={detail.endDate} />}
          </Detail>
        </View>
        <HorizontalLine />
        <View style={styles.missions}>
          <SectionHeading title="Misi yang tersedia" />
          {list.map((item) => (
            <View key={item.id_mission} style={styles.mission}>
              <MissionItem item={item} isExpired={isExpired} onPress={this._onPressMissionItem} />
            </View>
          ))}
        </View>
      </>
    );
  };

  render() {
    const { missions } = this.state;
    const { navigateBack } = this.props;
    return (
      <FloatingHeaderScreen
        scrollable
        variant="following"
        title={missions.record?.detail.name ?? 'Misi'}
        onBack={navigateBack}
        isSolid={!missions.record}
        scrollBackgroundColor={WHITE}
        onPullDownToRefresh={this._onRefresh}
      >
        <LoadedView
          {...missions}
          refusalMeansNotFound
          onRetry={this._missions.load}
          onBack={navigateBack}
          placeholder={<Placeholder />}
        >
          {this._renderMissions}
        </LoadedView>
      </FloatingHeaderScreen>
    );
  }
}

export default memberScreen<Props, Params>(MissionCategoryDetailScreen, mapParams);

const styles = StyleSheet.create({
  card: {
    gap: WP3,
    marginTop: -WP10,
    marginHorizontal: WP4,
    marginBottom: WP6,
    padding: WP4,
    borderRadius: 10,
    backgroundColor: WHITE,
  },
  fact: { flexDirection: 'row', alignItems: 'center', gap: WP2 },
  factText: { flex: 1 },
  missions: { gap: WP3, paddingVertical: WP5 },
  mission: { paddingHorizontal: WP4 },
  waiting: { marginBottom: WP3, paddingHorizontal: WP4 },
});
