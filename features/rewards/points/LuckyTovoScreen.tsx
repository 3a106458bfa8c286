import { Component, createRef } from 'react';
import type { ScrollView, View } from 'react-native';

import { postLogActivity } from '@/core/api/endpoints/logs';
import { getLuckyTovo, postCheckInToday } from '@/core/api/endpoints/rewards';
import { isAccepted, NO_RESPONSE } from '@/core/api/envelope';
import type { CheckInResult, LeaderboardEntry, LuckyTovoHome } from '@/core/api/records/luckyTovo';
import type { LuckyTovoMissionCategory } from '@/core/api/records/luckyTovoMission';
import type { LuckyTovoReward } from '@/core/api/records/luckyTovoReward';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { dispatchAsViewer } from '@/core/services/changes/viewerChanges';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { scheduleReviewPrompt } from '@/core/services/reviewHelper';
import { luckyTovoDispatcher } from '@/core/store/luckyTovo';
import { appStore } from '@/core/store/store';
import { afterInteractions } from '@/core/util/afterInteractions';
import { SHIP_GREY, WHITE } from '@/core/util/colors';
import { restrictedAction } from '@/core/util/restrictedAction';
import { HP10 } from '@/core/util/sizes';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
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
import { nextMidnight } from './timeLeft';

/** After the first load, the screen scrolls to the section `target`. */
const mapParams = (getParam: GetParam<'LuckyTovoScreen'>) => ({ target: getParam('target', undefined) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;

interface State {
  overview: LoadedRecord<LuckyTovoHome>;
  isRefreshing: boolean;
  isCheckingIn: boolean;
}

/**
 * Returns the overview that is cached in the Redux store. If it was cached on an earlier day, `checked_in` is set to false,
 * because the member can check in again.
 */
function cachedOverview(): LuckyTovoHome | undefined {
  const { result, dayEnd } = appStore.getState().screen.lv1.luckytovo;
  return result && Date.now() >= dayEnd ? { ...result, checked_in: false } : (result ?? undefined);
}

/** Adds the check-in that the member has just made, to the first day without one. */
function addCheckIn(days: LuckyTovoHome['daily_checkin']): LuckyTovoHome['daily_checkin'] {
  const next = days.find(({ checked_in: isChecked }) => !isChecked);
  return days.map((day) => (day === next ? { ...day, checked_in: true } : day));
}

/** The start screen of the points programme: daily check-in, rewards, missions and ranking. */
class LuckyTovoScreen extends Component<Props, State> {
  _dispatch = dispatchAsViewer();

  _overview = createRecordLoader<LuckyTovoHome>({
    onChange: (overview) => this.setState({ overview }),
    initialRecord: cachedOverview(),
    load: async () => {
      const response = await sendRequest(getLuckyTovo, { id_user: this.props.userData.id_user });
      return isAccepted(response) && !response.result ? NO_RESPONSE : response;
    },
    onRecord: (overview) => {
      this._saveOverview(overview);
      if (this._hasWonBox) scheduleReviewPrompt(this.props);
    },
  });

  state: State = { overview: this._overview.loaded, isRefreshing: false, isCheckingIn: false };

  _scroll?: ScrollView;
  _popUp = createRef<RewardPopUp>();
  _sections = { reward: createRef<View>(), mission: createRef<View>(), ranking: createRef<View>() };
  _hasWonBox = false;

  componentDidMount() {
    this.props.onRefocus(this._overview.load);
    void this._open();
  }

  _saveOverview = (result: LuckyTovoHome) =>
    this._dispatch(luckyTovoDispatcher.setData({ result, dayEnd: nextMidnight(Date.now()), isLoaded: true }));

  _setCheckedIn(isCheckedIn: boolean) {
    this._overview.update((overview) => ({
      ...overview,
      checked_in: isCheckedIn,
      daily_checkin: isCheckedIn && !overview.checked_in ? addCheckIn(overview.daily_checkin) : overview.daily_checkin,
    }));
    if (this._overview.loaded.record) this._saveOverview(this._overview.loaded.record);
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

  /**
   * Enables the check-in for the new day, and then reloads the overview. Without the first step, the check-in button would
   * stay disabled if the reload fails, for example because the phone has just woken up and isn't online yet.
   */
  _onNewDay = (): Promise<boolean> => {
    this._setCheckedIn(false);
    return this._refresh();
  };

  _onPullDown = async () => {
    if (!(await this._refresh()) && this._overview.loaded.record) alertMessage(null, this._overview.loaded.failure?.message);
  };

  _actionCheckin = async () => {
    if (this.state.isCheckingIn) return;
    this.setState({ isCheckingIn: true });
    const response = await sendRequest(postCheckInToday, { id_user: this.props.userData.id_user });
    this.setState({ isCheckingIn: false });
    if (isAccepted(response)) {
      if (response.result) this._showCheckInReward(response.result);
      this._setCheckedIn(true);
    } else {
      alertMessage(null, response.message);
    }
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
    const { isRefreshing, isCheckingIn } = this.state;
    return (
      <>
        <PointsCard
          overview={overview}
          loading={!overview || isRefreshing}
          isGuest={!this.props.userData.id_user}
          onGiftBox={this._forMembers(this._openGiftBox)}
          onMorePoints={this._openMissions}
        />
        <CheckInDays overview={overview} onNewDay={this._onNewDay} />
        <CheckInCard
          overview={overview}
          isBusy={isRefreshing || isCheckingIn}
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
      </FloatingHeaderScreen>
    );
  }
}

export default memberScreen<Props, Params>(LuckyTovoScreen, mapParams);
