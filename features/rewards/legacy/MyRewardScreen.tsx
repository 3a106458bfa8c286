import { Component } from 'react';

import { getReward } from '@/core/api/endpoints/rewards';
import type { StarRewardsSummary } from '@/core/api/records/starRewards';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { LoadedView } from '@/ui/kit/states/LoadedView';

import { AboutRewardsModal } from './AboutRewardsModal';
import { AvailableActivityList } from './AvailableActivityList';
import { StarRewardList } from './StarRewardList';
import { StarStageProgress } from './StarStageProgress';

/**
 * The screen of the older rewards programme. Members collect stars instead of points, reach four stages and claim the rewards
 * of each stage.
 */
class MyRewardScreen extends Component<MemberOnlyScreenProps, { summary: LoadedRecord<StarRewardsSummary> }> {
  _summary = createRecordLoader<StarRewardsSummary>({
    onChange: (summary) => this.setState({ summary }),
    load: () => sendRequest(getReward, { id_user: this.props.userData.id_user }),
  });

  state = { summary: this._summary.loaded };

  componentDidMount() {
    this.props.onRefocus(this._summary.load);
    void this._summary.load();
  }

  _onRefresh = async () => {
    if (!(await this._summary.load()) && this._summary.loaded.record) alertMessage();
  };

  _renderSummary = ({ user, available_activity: activities, available_reward: rewards }: StarRewardsSummary) => {
    const { userData, navigateTo } = this.props;
    return (
      <>
        <StarStageProgress user={user} />
        <AvailableActivityList activities={activities} navigateTo={navigateTo} />
        <StarRewardList user={user} rewards={rewards} idUser={userData.id_user} navigateTo={navigateTo} />
      </>
    );
  };

  render() {
    const { summary } = this.state;
    return (
      <Container
        scrollable
        title="My Rewards"
        onBack={this.props.navigateBack}
        right={<AboutRewardsModal description={summary.record?.about_reward ?? ''} />}
        onPullDownToRefresh={this._onRefresh}
      >
        <LoadedView {...summary} onRetry={this._summary.load}>
          {this._renderSummary}
        </LoadedView>
      </Container>
    );
  }
}

export default memberOnlyScreen(MyRewardScreen);
