import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { ask } from '@/core/api/ask';
import { postLogPremium } from '@/core/api/endpoints/logs';
import { NavigateToInternalBrowserNoTab } from '@/core/services/NavigateToInternalBrowser';
import { getNotifMappingAction } from '@/core/services/routeMapping';
import type { PopupBanner } from '@/core/store/banner';
import { GUN_METAL, WHITE } from '@/core/util/colors';
import { readId, readText } from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';
import { WP80 } from '@/core/util/sizes';
import { AutoHeightImage } from '@/ui/kit/AutoHeightImage';
import { Icon } from '@/ui/kit/Icon';
import type { NavigateTo } from '@/ui/kit/screenProps';
import { Sheet } from '@/ui/kit/Sheet';
import { Touchable } from '@/ui/kit/Touchable';

interface Props {
  isScreenFocused: boolean;
  banner: PopupBanner;
  /** The premium packages that are on offer. */
  packages: readonly Fields[];
  idUser: Id;
  paymentSourceSet: (source: string) => void;
  navigateTo: NavigateTo;
}

const PREMIUM_OFFER: Id = '1';
const SOURCE = 'Popup Maestro';

/** The banner that the start-up chose. Once closed it stays closed. */
export class ExplorePopup extends Component<Props, { isVisible: boolean }> {
  state = { isVisible: true };

  _close = () => this.setState({ isVisible: false });

  _onClickBanner = async () => {
    const { banner, navigateTo } = this.props;
    const url = readText(banner.link);
    this._close();
    if (readId(banner.bannerId) === PREMIUM_OFFER) {
      this._openOffer();
    } else if (!banner.internal_link) {
      NavigateToInternalBrowserNoTab({ url });
    } else {
      const target = await getNotifMappingAction({ url_mobile: 'internal_link', url });
      if (target?.to) navigateTo(target.to, target.payload);
    }
  };

  _openOffer() {
    const { packages, idUser, paymentSourceSet, navigateTo } = this.props;
    void ask(postLogPremium, { id_user: idUser, previous_screen: SOURCE });
    paymentSourceSet(SOURCE);
    const selectedPackage = packages.find(({ package_name }) => readText(package_name).toLowerCase() === 'maestro');
    navigateTo('PromoteUser3', { selectedPackage });
  }

  render() {
    return (
      <Sheet
        isVisible={this.props.isScreenFocused && this.state.isVisible}
        position="center"
        motionIn="fade"
        panelStyle={styles.panel}
        onBackdrop={this._close}
        onBack={this._close}
      >
        <Touchable opacity={1} accessibilityLabel="Buka penawaran" onPress={this._onClickBanner}>
          <AutoHeightImage source={{ uri: readText(this.props.banner.image) }} width={WP80} borderRadius={8} />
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
