import { Component } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { getRewardDetail } from '@/core/api/endpoints/rewards';
import type { LuckyTovoRewardDetail } from '@/core/api/records/luckyTovoReward';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { BLACK, GREEN_DARK, NO_COLOR, PALE_GREY, TOMATO, WHITE } from '@/core/util/colors';
import { daysRemaining } from '@/core/util/dates';
import { hexToRGB } from '@/core/util/hexToRGB';
import { readId } from '@/core/util/read';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP100, WP2, WP3, WP35, WP4 } from '@/core/util/sizes';
import { BottomBar } from '@/ui/kit/buttons/BottomBar';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { ConfirmModal } from '@/ui/kit/dialogs/ConfirmModal';
import { CIRCLED_BACK } from '@/ui/kit/headers/circledBack';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { Badge } from '@/ui/kit/layout/Badge';
import { LINEAR_TYPE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Container } from '@/ui/kit/screen/Container';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { HeaderImage } from '@/ui/kit/screen/HeaderImage';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Text } from '@/ui/kit/texts/Text';

import { isMissionComplete } from './isMissionComplete';
import { CONFIRMATION_MESSAGE } from './rewardConstants';
import { RewardInfo } from './RewardInfo';

const mapParams = (getParam: GetParam<'RewardDetailScreen'>) => ({
  id_reward: readId(getParam('id_reward', '')),
  isExpired: getParam('isExpired', false),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params;
type DialogName = keyof typeof CONFIRMATION_MESSAGE;

interface State {
  reward: LoadedRecord<LuckyTovoRewardDetail>;
  visibleDialog?: DialogName;
}

const SHADE = [hexToRGB(BLACK, 0.7), hexToRGB(BLACK, 0.2), NO_COLOR];

function tagOf(endDate: string, isExpired: boolean): string {
  const days = daysRemaining(endDate) ?? 0;
  if (isExpired || days < 0) return 'Telah Berakhir';
  return days > 0 ? `${days} Hari Lagi` : 'Hari Terakhir';
}

const canClaim = ({ detail, user }: LuckyTovoRewardDetail): boolean =>
  user.total_point >= detail.total_point && (detail.mission_target ?? []).every(isMissionComplete);

/** Shows a reward of the points programme. The member can exchange points for it. */
class RewardDetailScreen extends Component<Props, State> {
  _reward = createRecordLoader<LuckyTovoRewardDetail>({
    onChange: (reward) => this.setState({ reward }),
    load: () => sendRequest(getRewardDetail, { id_reward: this.props.id_reward, id_user: this.props.userData.id_user }),
  });

  state: State = { reward: this._reward.loaded };

  componentDidMount() {
    // Reload the reward each time the member returns from another screen, because the member may have earned points or
    // completed missions there.
    this.props.onRefocus(this._reward.load);
    void this._reward.load();
  }

  _onClaim = () => {
    const { record } = this.state.reward;
    if (record) this.setState({ visibleDialog: canClaim(record) ? 'CLAIM_REWARD' : 'INSUFFICIENT_POINT' });
  };

  _close = () => this.setState({ visibleDialog: undefined });

  _openClaim = () => {
    this._close();
    this.props.navigateTo('ClaimRewardScreen', { reward: this.state.reward.record?.detail });
  };

  _openMissions = () => {
    this._close();
    this.props.navigateTo('MissionScreen');
  };

  _renderReward(reward: LuckyTovoRewardDetail) {
    const { detail } = reward;
    return (
      <>
        {reward.user.claimed ? (
          <Image source={{ uri: detail.image }} size={WP100} imageStyle={styles.picture} />
        ) : (
          <>
            <HeaderImage source={{ uri: detail.image }} imageStyle={styles.picture} />
            <LinearGradient colors={SHADE} {...LINEAR_TYPE.vertical} radius={0} style={styles.shade} />
          </>
        )}
        <RewardInfo reward={reward} isExpired={this.props.isExpired} navigateTo={this.props.navigateTo} />
      </>
    );
  }

  _renderFooter = ({ available_stock: stock }: LuckyTovoRewardDetail['detail']) => {
    const { userData, navigateTo } = this.props;
    return (
      <BottomBar>
        <MainButton
          text="Tukar Poinmu"
          disabled={stock < 1}
          onPress={restrictedAction({ action: this._onClaim, userData, navigateTo })}
        />
      </BottomBar>
    );
  };

  _renderHeader(endDate: string) {
    return (
      <HeaderNormal
        centered
        text="Hadiah"
        {...CIRCLED_BACK}
        iconLeftOnPress={this.props.navigateBack}
        rightComponent={
          <Badge color={TOMATO} textColor={WHITE} textSize="tiny" style={styles.tag}>
            {tagOf(endDate, this.props.isExpired)}
          </Badge>
        }
      />
    );
  }

  _renderPage = (reward: LuckyTovoRewardDetail) => {
    const { isExpired, navigateBack } = this.props;
    if (reward.user.claimed) {
      return (
        <Container scrollable title="Hadiah" onBack={navigateBack} scrollBackgroundColor={WHITE}>
          <View style={styles.claimed}>
            <Icon centered name="check-circle" type="MaterialCommunityIcons" size="large" color={WHITE} />
            <Text size="mini" weight={500} color={WHITE}>
              Hadiah telah kamu dapatkan
            </Text>
          </View>
          {this._renderReward(reward)}
        </Container>
      );
    }
    return (
      <FloatingHeaderScreen
        scrollable
        variant="untitled"
        row={this._renderHeader(reward.detail.endDate)}
        scrollBackgroundColor={WHITE}
        outsideScrollContent={isExpired ? undefined : () => this._renderFooter(reward.detail)}
      >
        {this._renderReward(reward)}
      </FloatingHeaderScreen>
    );
  };

  _renderFrame = (content: ReactElement) => (
    <Container title="Hadiah" onBack={this.props.navigateBack}>
      {content}
    </Container>
  );

  render() {
    const { reward, visibleDialog } = this.state;
    return (
      <>
        <LoadedView
          {...reward}
          refusalMeansNotFound
          onBack={this.props.navigateBack}
          onRetry={this._reward.load}
          renderFrame={this._renderFrame}
        >
          {this._renderPage}
        </LoadedView>
        <ConfirmModal
          isVisible={visibleDialog === 'CLAIM_REWARD'}
          template={CONFIRMATION_MESSAGE.CLAIM_REWARD}
          onConfirm={this._openClaim}
          onCancel={this._close}
        />
        <ConfirmModal
          isVisible={visibleDialog === 'INSUFFICIENT_POINT'}
          template={CONFIRMATION_MESSAGE.INSUFFICIENT_POINT}
          onConfirm={this._openMissions}
          onCancel={this._close}
        />
      </>
    );
  }
}

export default memberScreen<Props, Params>(RewardDetailScreen, mapParams);

const styles = StyleSheet.create({
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: WP35, pointerEvents: 'none' },
  tag: { marginRight: WP4 },
  claimed: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: WP2,
    padding: WP3,
    backgroundColor: GREEN_DARK,
  },
  picture: { backgroundColor: PALE_GREY },
});
