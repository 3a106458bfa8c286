import { Component, createRef } from 'react';
import type { ScrollView, View } from 'react-native';

import { postLogActivity } from '@/core/api/endpoints/logs';
import { getLuckyTovo, postCheckInToday } from '@/core/api/endpoints/rewards';
import type { CheckInResult, LeaderboardEntry, LuckyTovoHome } from '@/core/api/records/luckyTovo';
import type { LuckyTovoMissionCategory } from '@/core/api/records/luckyTovoMission';
import type { LuckyTovoReward } from '@/core/api/records/luckyTovoReward';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { dispatchAsViewer } from '@/core/services/changes/viewerChanges';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { onAppReturn } from '@/core/services/onAppReturn';
import { scheduleReviewPrompt } from '@/core/services/reviewHelper';
import { luckyTovoDispatcher } from '@/core/store/luckyTovo';
import { appStore } from '@/core/store/store';
import { afterInteractions } from '@/core/util/afterInteractions';
import { SHIP_GREY, WHITE } from '@/core/util/colors';
import { restrictedAction } from '@/core/util/restrictedAction';
import { RetryListener } from '@/core/util/retrySignal';
import { HP10 } from '@/core/util/sizes';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { LoadedView } from '@/ui/kit/states/LoadedView';

import { CheckInCard } from './CheckInCard';
import { CheckInDays } from './CheckInDays';
import { LeaderboardItem } from './LeaderboardItem';
import { LeaderboardRow } from './LeaderboardRow';
import { LuckyTovoRewardCard } from './LuckyTovoRewardCard';
import { MissionCategoryCard } from './MissionCategoryCard';
import { PointsCard } from './PointsCard';
import { ProgrammeMenu } from './ProgrammeMenu';
import { ProgrammeSection } from './ProgrammeSection';
import { winMessage } from './rewardConstants';
import { RewardPopUp } from './RewardPopUp';

/** After the first load, the screen scrolls to the section `target`. */
const mapParams = (getParam: GetParam<'LuckyTovoScreen'>) => ({ target: getParam('target', undefined) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

interface State {
  overview: LoadedRecord<LuckyTovoHome>;
  isRefreshing: boolean;
}

/** The start screen of the points programme: daily check-in, rewards, missions and ranking. */
class LuckyTovoScreen extends Component<Props, State> {
  _dispatch = dispatchAsViewer();

  _overview = createRecordLoader<LuckyTovoHome>({
    onChange: (overview) => this.setState({ overview }),
    initialRecord: appStore.getState().screen.lv1.luckytovo.result ?? undefined,
    load: () => sendRequest(getLuckyTovo, { id_user: this.props.userData.id_user }),
    onRecord: (result) => {
      this._dispatch(luckyTovoDispatcher.setData({ result, isLoaded: true }));
      if (this._hasWonBox) scheduleReviewPrompt(this.props);
    },
  });

  state: State = { overview: this._overview.loaded, isRefreshing: false };

  _scroll?: ScrollView;
  _popUp = createRef<RewardPopUp>();
  _sections = { reward: createRef<View>(), mission: createRef<View>(), ranking: createRef<View>() };
  _hasWonBox = false;

  componentDidMount() {
    this.props.onRefocus(this._overview.load);
    // A new day may have begun. The member can then check in again.
    this.props.addCleanups(onAppReturn(this._overview.load));
    void this._open();
  }

  _open = async () => {
    await this._overview.load();
    if (!this._overview.loaded.record) return;
    // Wait until the sections have been rendered. Before that, the placeholders have other positions.
    afterInteractions(() => {
      const section = this.props.target && this._sections[this.props.target].current;
      section?.measure((_x, top) => this._scroll?.scrollTo({ y: top - HP10, animated: false }));
      void sendRequest(postLogActivity, { value: 'gamification', id_user: this.props.userData.id_user });
    });
  };

  _setScroll = (scroll: ScrollView) => {
    this._scroll = scroll;
  };

  _refresh = async (): Promise<boolean> => {
    this.setState({ isRefreshing: true });
    const isLoaded = await this._overview.load();
    this.setState({ isRefreshing: false });
    return isLoaded;
  };

  _onPullDown = async () => {
    if (!(await this._refresh()) && this._overview.loaded.record) alertMessage(null, this._overview.loaded.failure?.message);
  };

  _actionCheckin = async () => {
    const response = await sendForm(this.props, postCheckInToday, { id_user: this.props.userData.id_user });
    if (response?.result) this._showCheckInReward(response.result);
    // Also load the overview again after a failure. Without a response, the check-in may still have counted. And if the service
    // has refused it, the member may have checked in on another phone.
    await this._overview.load();
  };

  _showCheckInReward({ point, lucky_box: hasBox }: CheckInResult) {
    this._hasWonBox ||= hasBox;
    const source = 'Check In hari ini';
    this._popUp.current?._show(
      hasBox
        ? {
            image: require('@/assets/images/luckyBoxWon.png'),
            closeColor: SHIP_GREY,
            title: `Lucky Box & ${point} Poin`,
            content: winMessage(`${point} Poin Tambahan & Lucky Box`, { source, closing: 'Ambil & buka hadiahnya!' }),
            cta: 'Ambil Poin & Hadiah',
            onPress: this._openGiftBox,
          }
        : {
            image: require('@/assets/images/pointsWon.png'),
            title: `Mendapat ${point} Poin Tambahan`,
            content: winMessage(`${point} Poin Tambahan`, { source }),
            cta: 'Ambil Poin',
          },
    );
    if (!hasBox) scheduleReviewPrompt(this.props);
  }

  _openGiftBox = () => this.props.navigateTo('LuckyBoxScreen');

  _openMissions = () => this.props.navigateTo('MissionScreen', { isExpired: this._isExpired() });

  _openRanking = () => this.props.navigateTo('ListRankingScreen');

  _openCategory = ({ category }: LuckyTovoMissionCategory) =>
    this.props.navigateTo('MissionScreen', { category, isExpired: this._isExpired() });

  _isExpired = () => this.state.overview.record?.is_expired ?? false;

  _forMembers(action: () => void) {
    const { userData, navigateTo } = this.props;
    return restrictedAction({ action, userData, navigateTo });
  }

  _renderReward = (reward: LuckyTovoReward | undefined, key: number) => (
    <LuckyTovoRewardCard key={key} reward={reward} isExpired={this._isExpired()} navigateTo={this.props.navigateTo} />
  );

  _renderMission = (category: LuckyTovoMissionCategory | undefined, key: number) => (
    <MissionCategoryCard key={key} category={category} onPress={this._openCategory} />
  );

  _renderMember = (entry: LeaderboardEntry | undefined, key: number) =>
    entry ? <LeaderboardRow key={key} entry={entry} navigateTo={this.props.navigateTo} /> : <LeaderboardItem key={key} loading />;

  _renderPage = (overview?: LuckyTovoHome) => {
    const { isRefreshing } = this.state;
    return (
      <>
        <PointsCard
          overview={overview}
          loading={!overview || isRefreshing}
          isGuest={!this.props.userData.id_user}
          onGiftBox={this._forMembers(this._openGiftBox)}
          onMorePoints={this._openMissions}
        />
        <CheckInDays overview={overview} onNewDay={this._refresh} />
        <CheckInCard
          overview={overview}
          isBusy={isRefreshing || this.props.isLoading}
          onCheckIn={this._forMembers(this._actionCheckin)}
        />
        <ProgrammeSection
          ref={this._sections.reward}
          title="Tukar Poinmu & Dapatkan Hadiahnya"
          rows={overview?.list_reward}
          renderRow={this._renderReward}
          missingContent="Hadiah yang tersedia"
        />
        <ProgrammeSection
          ref={this._sections.mission}
          hasLine
          title="Misi"
          subtitle="Ikuti misi & kumpulkan poinmu"
          rows={overview?.mission_category}
          renderRow={this._renderMission}
          missingContent="Misi yang tersedia"
        />
        <ProgrammeSection
          ref={this._sections.ranking}
          hasLine
          isVertical
          title="Peringkat Sementara"
          onSeeAll={this._openRanking}
          rows={overview?.leaderboard}
          renderRow={this._renderMember}
          missingContent="Daftar peringkat poin"
        />
      </>
    );
  };

  render() {
    const { overview } = this.state;
    const { navigateTo, navigateBack } = this.props;
    return (
      <FloatingHeaderScreen
        scrollable
        variant="following"
        title="Lucky Tovo"
        onBack={navigateBack}
        right={<ProgrammeMenu navigateTo={navigateTo} />}
        isSolid={!overview.record && overview.failure !== undefined}
        scrollBackgroundColor={WHITE}
        onScrollViewRef={this._setScroll}
        onPullDownToRefresh={this._onPullDown}
        outsideContent={() => <RewardPopUp ref={this._popUp} />}
      >
        <LoadedView {...overview} onRetry={this._open} onBack={navigateBack} placeholder={this._renderPage()}>
          {this._renderPage}
        </LoadedView>
        {/* Phones are often offline for a moment after they wake up. Without this, yesterday's check-in would still be shown. */}
        {overview.record && overview.failure && <RetryListener onRetry={this._overview.load} />}
      </FloatingHeaderScreen>
    );
  }
}

export default memberScreen<Props, Params>(LuckyTovoScreen, mapParams);
