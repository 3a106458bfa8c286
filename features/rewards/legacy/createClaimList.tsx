import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAds } from '@/core/api/endpoints/listings';
import type { AdRecord } from '@/core/api/records/adRecord';
import type { Voucher } from '@/core/api/records/voucher';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import type { SharedRouteParams } from '@/core/services/routeParams';
import { GUN_METAL, REDDISH, SHIP_GREY } from '@/core/util/colors';
import { WP2, WP3, WP4, WP5 } from '@/core/util/sizes';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { ModalMessageView } from '@/ui/kit/dialogs/ModalMessageView';
import { HeaderAction } from '@/ui/kit/headers/HeaderAction';
import { List } from '@/ui/kit/lists/List';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { replaceFlow } from '@/ui/kit/screen/replaceFlow';
import type { GetParam, ScreenNavigation, ScreenRoute } from '@/ui/kit/screen/screenProps';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { Text } from '@/ui/kit/texts/Text';

import { ClaimRefused } from './ClaimRefused';
import { sendClaim } from './sendClaim';

type ClaimRoute = 'ClaimAlbumList' | 'ClaimSessionList';

/** The texts and functions that differ between `ClaimAlbumList` and `ClaimSessionList`. */
interface ClaimListOptions {
  title: string;
  query: (feature: string) => Parameters<typeof getAds>[0];
  /** The hint above the list consists of "Choose", `count` (" 1 album ") and `closing` ("to get free access"). */
  count: string;
  closing: string;
  renderItem: (item: AdRecord, isSelected: boolean) => ReactNode;
  empty: string;
  renderPicture: (item: AdRecord) => ReactNode;
  action: string;
  /** The screen that opens after a claim was accepted. */
  opens: 'VelucastDetail' | 'SessionRegisterForm';
  onClaimed?: (voucher: Voucher | undefined) => void;
}

const mapParams = (getParam: GetParam<ClaimRoute>): Partial<NonNullable<SharedRouteParams[ClaimRoute]>> => ({
  selectedReward: getParam('selectedReward', undefined),
  userReward: getParam('userReward', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params & { navigation: ScreenNavigation; route: ScreenRoute };

interface State {
  items: LoadedRecord<readonly AdRecord[]>;
  selected?: AdRecord;
  isConfirmVisible: boolean;
  refusal?: string;
}

const keyExtractor = ({ id_ads: id }: AdRecord) => id;

/** Creates a screen on which the member chooses the album or the session for a reward. */
export function createClaimList(options: ClaimListOptions) {
  class ClaimList extends Component<Props, State> {
    _items = createRecordLoader<readonly AdRecord[]>({
      onChange: (items) => this.setState({ items }),
      load: () => sendRequest(getAds, options.query(this.props.selectedReward?.feature ?? '')),
    });

    state: State = { items: this._items.loaded, isConfirmVisible: false };

    componentDidMount() {
      const { selectedReward, userReward, navigateBack } = this.props;
      if (selectedReward && userReward) void this._items.load();
      else navigateBack();
    }

    _choose = (item: AdRecord) =>
      this.setState(({ selected }) => ({ selected: selected?.id_ads === item.id_ads ? undefined : item }));

    _showConfirm = () => this.setState({ isConfirmVisible: true });

    _closeConfirm = () => this.setState({ isConfirmVisible: false });

    _showRefusal = (refusal: string) => this.setState({ refusal });

    _closeRefusal = () => this.setState({ refusal: undefined });

    _claim = async () => {
      const { selected } = this.state;
      const { selectedReward: reward } = this.props;
      if (!selected || !reward) return;
      const { id_ads } = selected;
      const response = await sendClaim(this.props, reward, { id_ads }, this._showRefusal);
      if (!response) return;
      options.onClaimed?.(response.result);
      replaceFlow(this.props, { name: options.opens, params: { id_ads } });
    };

    _renderItem = (item: AdRecord) => {
      const isSelected = item.id_ads === this.state.selected?.id_ads;
      return (
        <Touchable isLarge role="checkbox" checked={isSelected} onPress={() => this._choose(item)} style={styles.item}>
          {options.renderItem(item, isSelected)}
        </Touchable>
      );
    };

    _renderChosen({ title, speaker }: AdRecord) {
      return (
        <View>
          <Text centered size="mini" weight={500} color={GUN_METAL}>
            {title}
          </Text>
          <Text centered size="xmini" color={SHIP_GREY}>
            {speakerDisplayName(speaker)}
          </Text>
        </View>
      );
    }

    render() {
      const { items, selected, isConfirmVisible, refusal } = this.state;
      const { navigation, isLoading, navigateBack } = this.props;
      return (
        <Container
          title={options.title}
          onBack={navigateBack}
          right={<HeaderAction text="Next" isEnabled={selected !== undefined && !isLoading} onPress={this._showConfirm} />}
          isLoading={isLoading}
        >
          <List
            rows={items.record}
            hasFailed={!items.record && items.failure !== undefined}
            keyExtractor={keyExtractor}
            renderRow={this._renderItem}
            extraData={selected}
            onRefresh={this._items.load}
            header={
              <Text centered size="mini" color={SHIP_GREY} style={styles.hint}>
                Choose
                <Text size="mini" weight={600} color={GUN_METAL}>
                  {options.count}
                </Text>
                {options.closing}
              </Text>
            }
            empty={<EmptyV3 message={options.empty} />}
            contentContainerStyle={styles.list}
          />
          <ModalMessageView
            isCancel
            isVisible={isConfirmVisible}
            toggleModal={this._closeConfirm}
            image={null}
            customImage={selected && options.renderPicture(selected)}
            titleCustom={selected && this._renderChosen(selected)}
            buttonPrimaryText={options.action}
            buttonPrimaryBgColor={REDDISH}
            buttonPrimaryAction={this._claim}
            buttonSecondaryText="Choose another"
          />
          <ClaimRefused refusal={refusal} navigation={navigation} onClose={this._closeRefusal} />
        </Container>
      );
    }
  }

  return memberOnlyScreen<Props, Params>(ClaimList, mapParams);
}

const styles = StyleSheet.create({
  hint: { paddingBottom: WP2 },
  item: { marginTop: WP3, marginHorizontal: WP4, borderRadius: 10 },
  list: { paddingVertical: WP5 },
});
