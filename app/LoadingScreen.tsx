import { Component } from 'react';

import { getBannerPopup } from '@/core/api/endpoints/settings';
import { isAccepted } from '@/core/api/envelope';
import { readPopupBanner } from '@/core/api/records/popupBanner';
import { sendRequest } from '@/core/api/sendRequest';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { requestTracking } from '@/core/platform/tracking';
import { checkForUpdate, fetchUpdate, reloadApp } from '@/core/platform/updates';
import { isTargetWaiting } from '@/core/services/linking/tappedTarget';
import { getUserId } from '@/core/storage/localStorage';
import { bannerDispatcher } from '@/core/store/banner';
import { appStore } from '@/core/store/store';
import { afterInteractions } from '@/core/util/afterInteractions';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { withTimeout } from '@/core/util/withTimeout';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';
import { SplashView } from '@/ui/widgets/SplashPicture';

import { reserveBannerView } from './reserveBannerView';
import { startApp } from './startApp';

/** If the update service doesn't respond in time, the app starts without an update. */
const UPDATE_CHECK_TIMEOUT_MS = 3000;
/** An update that takes longer to download is used at the next start. */
const UPDATE_FETCH_TIMEOUT_MS = 10_000;

/** Restarts the app if an update could be downloaded in time. If not, resolves with false. */
async function restartForUpdate(): Promise<boolean> {
  const check = checkForUpdate();
  const isNew = await withTimeout(check, UPDATE_CHECK_TIMEOUT_MS);
  // If the response arrives after this timeout, download the update in the background. It is then used at the next start.
  if (isNew === null) check.then((isLateNew) => (isLateNew ? fetchUpdate() : undefined)).catch(ErrorReporter.notify);
  if (!isNew) return false;
  // If the member has tapped a notification, open its screen at once. The update is then used at the next start.
  const timeoutMs = isTargetWaiting() ? 0 : UPDATE_FETCH_TIMEOUT_MS;
  const isFetched = await withTimeout(
    fetchUpdate().then(() => true),
    timeoutMs,
  );
  if (!isFetched || isTargetWaiting()) return false;
  await reloadApp();
  return true;
}

class Loading extends Component<EnhancedScreenProps> {
  componentDidMount() {
    afterInteractions(async () => {
      const isRestarting = await restartForUpdate().catch(ErrorReporter.notify);
      if (!isRestarting) await this._bootstrapAsync();
    });
  }

  _bootstrapAsync = async () => {
    requestTracking();
    // Not awaited: the first screen must not wait for the banner.
    getUserId()
      .then((id) => this._getBanner(readId(id)))
      .catch(() => undefined);
    await startApp({
      openApp: () => this.props.navigateTo('AppNavigator', { initialLoaded: true }, 'replace'),
      openSignIn: (step) => {
        const params = step && { screen: step, params: { initialLoaded: true } };
        this.props.navigateTo('AppNavigator', { screen: 'AuthNavigator', initial: false, params }, 'replace');
      },
    });
  };

  _getBanner = async (id: Id) => {
    if (!id) return;
    const response = await sendRequest(getBannerPopup, { id_user: id });
    const value = isAccepted(response) ? response.result.value : undefined;
    if (!value) {
      appStore.dispatch(bannerDispatcher.clearBanner());
      return;
    }
    const banner = readPopupBanner(value);
    if (!banner || !(await reserveBannerView(banner))) return;
    // The member may have signed out while the banner's picture was loading. In this case, ignore the banner.
    if (readId(await getUserId()) === id) appStore.dispatch(bannerDispatcher.setBanner(banner));
  };

  render() {
    return <SplashView />;
  }
}

export const LoadingScreen = _enhancedNavigation(Loading);
