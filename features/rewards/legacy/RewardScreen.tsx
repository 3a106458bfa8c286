import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP100, WP2, WP4, WP50 } from '@/core/util/sizes';
import { BottomBar } from '@/ui/kit/buttons/BottomBar';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { HorizontalLine } from '@/ui/kit/layout/HorizontalLine';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { RewardPicture } from './RewardPicture';
import { StarClaim } from './StarClaim';

const mapParams = (getParam: GetParam<'RewardScreen'>) => ({
  reward: getParam('reward', undefined),
  userReward: getParam('userReward', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

/**
 * Shows a reward and the conditions for getting it. The reward belongs to the older rewards programme, in which members
 * collect stars.
 */
class RewardScreen extends Component<Props> {
  componentDidMount() {
    const { reward, userReward, navigateBack } = this.props;
    if (!reward || !userReward) navigateBack();
  }

  _renderClaim = () => {
    const { reward, userReward, userData, navigateTo, navigateBack } = this.props;
    if (!reward || !userReward) return null;
    return (
      <StarClaim
        userReward={userReward}
        reward={reward}
        idUser={userData.id_user}
        navigateTo={navigateTo}
        onGetStars={navigateBack}
      >
        {(claim) => (
          <BottomBar>
            <MainButton text="Click to claim" onPress={claim} />
          </BottomBar>
        )}
      </StarClaim>
    );
  };

  render() {
    const { reward, navigateBack } = this.props;
    return (
      <Container
        scrollable
        title="Reward details"
        onBack={navigateBack}
        scrollBackgroundColor={WHITE}
        outsideScrollContent={this._renderClaim}
      >
        {reward && (
          <>
            <RewardPicture reward={reward} width={WP100} height={WP50} />
            <View style={styles.texts}>
              <Text size="mini" color={SHIP_GREY}>{`Reward for ${reward.type}`}</Text>
              <Text role="heading" size="large" weight={600} color={GUN_METAL}>
                {reward.label}
              </Text>
            </View>
            <HorizontalLine />
            <View style={styles.texts}>
              {reward.description.map((line, index) => (
                <Text key={index} size="mini" color={SHIP_GREY}>
                  <Text size="mini" weight={600} color={GUN_METAL}>{`${index + 1}. `}</Text>
                  {line}
                </Text>
              ))}
            </View>
          </>
        )}
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(RewardScreen, mapParams);

const styles = StyleSheet.create({ texts: { gap: WP2, padding: WP4 } });
