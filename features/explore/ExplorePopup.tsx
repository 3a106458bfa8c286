import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { postLogPremium } from '@/core/api/endpoints/logs';
import type { PopupBanner } from '@/core/api/records/popupBanner';
import type { PremiumPackage } from '@/core/api/records/settingValues';
import { sendRequest } from '@/core/api/sendRequest';
import { getNotifMappingAction } from '@/core/services/linking/routeMapping';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import { rememberSource } from '@/core/services/openMembership';
import { bannerDispatcher } from '@/core/store/banner';
import { appStore } from '@/core/store/store';
import { GUN_METAL, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP80 } from '@/core/util/sizes';
import { isAndroid } from '@/core/util/system';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { AutoHeightImage } from '@/ui/kit/pictures/AutoHeightImage';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Sheet } from '@/ui/kit/sheets/Sheet';

interface Props {
  banner: PopupBanner;
  /** The premium packages that are currently available. */
  packages: readonly PremiumPackage[];
  idUser: Id;
  navigateTo: NavigateTo;
}

const PREMIUM_BANNER_ID: Id = '1';
const SOURCE = 'Popup Maestro';

/** Shows an advertisement in a popup. After the member has closed it, it stays hidden until the next start of the app. */
export default class ExplorePopup extends Component<Props, { isVisible: boolean }> {
  state = { isVisible: true };

  _close = () => this.setState({ isVisible: false });

  /**
   * Removes the closed advertisement from the Redux store. Otherwise, it would appear again when the explore screen is mounted
   * again, for example after a chat.
   */
  _onHidden = () => appStore.dispatch(bannerDispatcher.clearBanner());

  _onClickBanner = async () => {
    const {
      navigateTo,
      banner: { bannerId, internal_link, link: url },
    } = this.props;
    this._close();
    if (bannerId === PREMIUM_BANNER_ID) {
      this._openOffer();
    } else if (!internal_link) {
      NavigateToInternalBrowser({ url });
    } else {
      const target = await getNotifMappingAction({ url_mobile: 'internal_link', url });
      if (target?.to) navigateTo(target.to, target.payload);
    }
  };

  _openOffer() {
    const { packages, idUser, navigateTo } = this.props;
    // On iOS, `PromoteUser3` shows `MembershipScreen`, which sends this log itself.
    if (isAndroid) void sendRequest(postLogPremium, { id_user: idUser, previous_screen: SOURCE });
    rememberSource(SOURCE);
    const selectedPackage = packages.find(({ package_name }) => package_name.toLowerCase() === 'maestro');
    navigateTo('PromoteUser3', { selectedPackage });
  }

  render() {
    return (
      <Sheet
        isVisible={this.state.isVisible}
        position="center"
        motionIn="fade"
        panelStyle={styles.panel}
        onBackdrop={this._close}
        onBack={this._close}
        onHidden={this._onHidden}
      >
        <Touchable opacity={1} accessibilityLabel="Buka penawaran" onPress={this._onClickBanner}>
          <AutoHeightImage source={{ uri: this.props.banner.image }} width={WP80} borderRadius={8} />
        </Touchable>
        <View style={styles.corner}>
          <Touchable accessibilityLabel="Tutup" onPress={this._close} style={styles.close}>
            <Icon centered name="close" type="MaterialCommunityIcons" size="large" color={GUN_METAL} />
          </Touchable>
        </View>
      </Sheet>
    );
  }
}

const CLOSE = 32;

const styles = StyleSheet.create({
  panel: { width: WP80, alignSelf: 'center' },
  corner: { position: 'absolute', top: -CLOSE / 2, right: -CLOSE / 2 },
  close: {
    width: CLOSE,
    height: CLOSE,
    borderRadius: CLOSE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: WHITE,
  },
});
