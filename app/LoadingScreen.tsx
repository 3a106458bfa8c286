import { Component } from 'react';

import { getBannerPopup } from '@/core/api/endpoints/settings';
import { isAccepted } from '@/core/api/envelope';
import { readPopupBanner } from '@/core/api/records/popupBanner';
import { sendRequest } from '@/core/api/sendRequest';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { requestTracking } from '@/core/platform/tracking';
import { fetchUpdate, reloadApp } from '@/core/platform/updates';
import { isTargetWaiting } from '@/core/services/linking/tappedTarget';
import { getUserId } from '@/core/storage/localStorage';
import { bannerDispatcher } from '@/core/store/banner';
import { appStore } from '@/core/store/store';
import { afterInteractions } from '@/core/util/afterInteractions';
import { readId } from '@/core/util/read';
import { withTimeout } from '@/core/util/withTimeout';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { SplashView } from '@/ui/widgets/SplashPicture';

import { reserveBannerView } from './reserveBannerView';
import { startApp } from './startApp';

/** If an update takes longer to download, the app starts without it, and uses it at the next start. */
const UPDATE_TIMEOUT_MS = 3000;

class Loading extends Component<EnhancedScreenProps> {
  componentDidMount() {
    afterInteractions(async () => {
      try {
        const isNew = await withTimeout(fetchUpdate(), UPDATE_TIMEOUT_MS);
        // After a restart, the app wouldn't open the notification that the member has tapped.
        if (isNew && !isTargetWaiting()) {
          await reloadApp();
          return;
        }
      } catch (error) {
        ErrorReporter.notify(error);
      }
      await this._bootstrapAsync();
    });
  }

  _bootstrapAsync = async () => {
    requestTracking();
    // Not awaited: the first screen must not wait for the banner.
    this._getBanner().catch(() => undefined);
    await startApp({
      openApp: () => this.props.navigateTo('AppNavigator', { initialLoaded: true }, 'replace'),
      openSignIn: (step) => {
        const params = step && { screen: step, params: { initialLoaded: true } };
        this.props.navigateTo('AppNavigator', { screen: 'AuthNavigator', initial: false, params }, 'replace');
      },
    });
  };

  async _getBanner() {
    const id = readId(await getUserId());
    if (!id) return;
    const response = await sendRequest(getBannerPopup, { id_user: id });
    const value = isAccepted(response) ? response.result.value : undefined;
    const banner = value ? readPopupBanner(value) : undefined;
    if (!value) appStore.dispatch(bannerDispatcher.clearBanner());
    else if (banner && (await reserveBannerView(banner))) appStore.dispatch(bannerDispatcher.setBanner(banner));
  }

  render() {
    return <SplashView />;
  }
}

export const LoadingScreen = _enhancedNavigation(Loading);
