import { Component, createRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { isAccepted } from '@/core/api/envelope';
import type { PremiumPackage } from '@/core/api/records/settingValues';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { fetchPackages } from '@/core/services/fetchSetting';
import { openMembership } from '@/core/services/openMembership';
import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { formatDate } from '@/core/util/dateText';
import { HP50, WP3, WP40, WP5 } from '@/core/util/sizes';
import { isIos } from '@/core/util/system';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { Image } from '@/ui/kit/pictures/Image';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { BottomSheet } from '@/ui/kit/sheets/BottomSheet';
import type { BottomSheetHandle } from '@/ui/kit/sheets/BottomSheet';
import { Text } from '@/ui/kit/texts/Text';

import { mapChooserParams, SongChooser } from './SongChooser';

const mapParams = (getParam: GetParam<'Song'>) => ({
  ...mapChooserParams(getParam),
  /** True if the member's package doesn't allow another uploaded song. */
  limit: getParam('limit', false),
  userType: getParam('userType', 'free'),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

interface State {
  /** The premium packages. `undefined` until the response arrives, and empty if the request has failed. */
  packages?: readonly PremiumPackage[];
}

const UPGRADE_MESSAGE = 'You have reached upload limit, upgrade to upload more songs.';
const SHEET_WITHOUT_UPGRADE = { message: 'You have reached upload limit', button: 'Back to profile' };

const SONG_LIMIT_SHEETS: Readonly<Record<string, { message: string; button: string } | undefined>> = {
  free: { message: UPGRADE_MESSAGE, button: 'Upgrade to Premium' },
  basic: { message: UPGRADE_MESSAGE, button: 'Upgrade to Premium Pro' },
  pro: SHEET_WITHOUT_UPGRADE,
};

/**
 * Lets the member choose between a link and a file for a new song. If the member's package doesn't allow another file, a
 * sheet explains this.
 */
class Song extends Component<Props, State> {
  state: State = {};
  _sheet = createRef<BottomSheetHandle>();

  componentDidMount() {
    void this._getPackages();
  }

  _getPackages = async () => {
    const response = await fetchPackages();
    const packages = isAccepted(response) ? response.result : [];
    this.setState({ packages });
    return packages;
  };

  /**
   * Opens the purchase of the Pro package. This needs the list of packages. If the list couldn't be loaded before, loads it
   * again first.
   */
  _upgrade = async () => {
    const { isUnmounted, navigateTo } = this.props;
    const known = this.state.packages ?? [];
    const packages = known.length ? known : await this._getPackages();
    if (isUnmounted()) return;
    if (!packages.length) {
      alertMessage();
      return;
    }
    this._sheet.current?.snapTo(1);
    navigateTo('PromoteUser3', {
      paymentStatus: 'upgrade',
      selectedPackage: packages.find(({ package_name: name }) => name.toLowerCase() === 'pro'),
      startDate: formatDate(new Date(), 'DD/MM/YYYY'),
    });
  };

  _openSheet = () => this._sheet.current?.snapTo(0);

  _onLimit = () => {
    const { navigateTo, navigateBack, userType } = this.props;
    if (userType === 'basic') {
      void this._upgrade();
      return;
    }
    // Close the sheet first, because it would also cover the next screen.
    this._sheet.current?.snapTo(1);
    if (userType === 'free') {
      openMembership(navigateTo, 'song_file_upload');
    } else {
      navigateBack();
    }
  };

  _renderLimit = () => {
    const { message, button } = SONG_LIMIT_SHEETS[this.props.userType] ?? SHEET_WITHOUT_UPGRADE;
    return (
      <ScrollView bounces={false} contentContainerStyle={styles.sheet}>
        <Image source={require('@/assets/images/premiumLimit.png')} size={WP40} fit="contain" />
        <Text centered size="large" weight={500} color={GUN_METAL}>
          Oops...!
        </Text>
        {isIos ? (
          <Text centered size="mini" color={SHIP_GREY}>
            {'Unfortunately '}
            <Text size="mini" weight={500} color={SHIP_GREY}>
              you have reached upload limit
            </Text>
            , this feature is only for premium member and you can’t upgrade it directly on our apps. Please contact administrator
            for further information.
          </Text>
        ) : (
          <>
            <Text centered size="mini" color={SHIP_GREY}>
              {message}
            </Text>
            <MainButton text={button} onPress={this._onLimit} style={styles.button} />
          </>
        )}
      </ScrollView>
    );
  };

  render() {
    const { limit, navigateBack } = this.props;
    if (!this.state.packages) return <Container title="Add Song" onBack={navigateBack} isReady={false} />;
    return (
      <>
        <SongChooser {...this.props} onStorage={limit ? this._openSheet : undefined} />
        <BottomSheet backdropClose innerRef={this._sheet} snapPoints={[HP50, 0]} renderContent={this._renderLimit} />
      </>
    );
  }
}

export default memberOnlyScreen<Props, Params>(Song, mapParams);

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: WP3, padding: WP5 },
  button: { alignSelf: 'stretch' },
});
