import { Component, createRef } from 'react';
import { StyleSheet } from 'react-native';

import { getGiftBox, postOpenLuckyBox } from '@/core/api/endpoints/rewards';
import type { GiftBoxItem } from '@/core/api/records/luckyTovoReward';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { PALE_BLUE_TWO, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { WP20, WP3, WP4, WP5, WP60, WP75 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { List } from '@/ui/kit/lists/List';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { Text } from '@/ui/kit/texts/Text';
import { PictureRowPlaceholder } from '@/ui/widgets/cards/PictureRowPlaceholder';

import { PictureRow } from '../PictureRow';

import { describePrize } from './describePrize';
import { PointValue } from './PointValue';
import { LUCKY_BOX_REWARD_ID } from './rewardConstants';
import { RewardPopUp } from './RewardPopUp';

type Gifts = readonly GiftBoxItem[];

const keyExtractor = ({ type, id_reward: kind, id_reward_claimed: id }: GiftBoxItem) => `${type}-${kind}-${id}`;

const HINTS: Readonly<Record<string, string | undefined>> = {
  lucky_box: 'Buka & dapatkan hadiahnya',
  gift_box: 'Klik untuk gunakan voucher',
};

const Hint = ({ gift: { type, point } }: { gift: GiftBoxItem }) =>
  type === 'reward' ? (
    <PointValue value={`${point} Poin`} />
  ) : (
    <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
      {HINTS[type]}
    </Text>
  );

const CHEVRON = <Icon centered name="chevron-right" type="MaterialCommunityIcons" size="large" color={SHIP_GREY_CALM} />;

/** Lists the rewards, vouchers and lucky boxes that the member has won. */
class LuckyBoxScreen extends Component<MemberOnlyScreenProps, { gifts: LoadedRecord<Gifts> }> {
  _gifts = createRecordLoader<Gifts>({
    onChange: (gifts) => this.setState({ gifts }),
    load: () => sendRequest(getGiftBox, { id_user: this.props.userData.id_user }),
  });

  state = { gifts: this._gifts.loaded };

  _popUp = createRef<RewardPopUp>();

  componentDidMount() {
    void this._gifts.load();
  }

  _onPressReward = (gift: GiftBoxItem) => {
    const { id_reward, additional_data: data } = gift;
    if (id_reward === LUCKY_BOX_REWARD_ID) void this._openLuckyBox(gift);
    else if (describePrize(gift).isVoucher) this._onPressVoucher(data);
    else this.props.navigateTo('RewardDetailScreen', { id_reward });
  };

  _onPressVoucher = ({ id_voucher_code }: GiftBoxItem['additional_data']) =>
    this.props.navigateTo('VoucherDetailScreen', { id_voucher_code });

  async _openLuckyBox({ id_reward_claimed }: GiftBoxItem) {
    const { id_user } = this.props.userData;
    const response = await sendForm(this.props, postOpenLuckyBox, { id_user, id_reward_claimed });
    // Also load the list again after a failure. If only the response was lost, the prize is already in the list.
    void this._gifts.load();
    if (response) this._showPrize(response.result);
  }

  _showPrize(prize: GiftBoxItem) {
    const { isVoucher, ...texts } = describePrize(prize);
    this._popUp.current?._show({
      ...texts,
      image: { uri: prize.image },
      closeColor: PALE_BLUE_TWO,
      onPress: isVoucher ? () => this._onPressVoucher(prize.additional_data) : undefined,
    });
  }

  _renderReward = (gift: GiftBoxItem) => (
    <Touchable isLarge onPress={() => this._onPressReward(gift)} style={styles.row}>
      <PictureRow image={gift.image} title={gift.reward_name} right={CHEVRON}>
        <Hint gift={gift} />
      </PictureRow>
    </Touchable>
  );

  _renderEmpty = () => (
    <EmptyV3
      image={require('@/assets/images/emptyGiftBox.png')}
      imageWidth={WP75}
      aspectRatio={0.94}
      title="Kotak Hadiah Kosong"
      message="Ikuti misi dan kumpulkan poin untuk medapatkan hadiah yang kamu inginkan!"
      actions={<MainButton text="Lihat Misi" onPress={() => this.props.navigateTo('MissionScreen')} style={styles.missions} />}
    />
  );

  render() {
    const { isLoading, navigateBack } = this.props;
    const { record, failure } = this.state.gifts;
    return (
      <Container title="Kotak Hadiah" onBack={navigateBack} isLoading={isLoading}>
        <List
          disablePullToRefresh
          rows={record}
          hasFailed={!record && failure !== undefined}
          keyExtractor={keyExtractor}
          renderRow={this._renderReward}
          placeholder={PLACEHOLDER}
          empty={this._renderEmpty()}
          onRefresh={this._gifts.load}
          contentContainerStyle={styles.list}
        />
        <RewardPopUp ref={this._popUp} />
      </Container>
    );
  }
}

export default memberOnlyScreen(LuckyBoxScreen);

const styles = StyleSheet.create({
  row: { marginTop: WP3, marginHorizontal: WP4, borderRadius: 10 },
  list: { paddingBottom: WP5 },
  missions: { width: WP60, marginTop: WP3 },
});

const PLACEHOLDER = <PictureRowPlaceholder width={WP20} />;
