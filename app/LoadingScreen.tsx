import { connect } from 'react-redux';

import { ErrorReporter } from '@/core/platform/errorReporter';
import { requestTracking } from '@/core/platform/tracking';
import { checkForUpdate, fetchUpdate, reloadApp } from '@/core/platform/updates';
import type { AuthRoute } from '@/core/services/routeParams';
import { isTargetWaiting } from '@/core/services/tappedTarget';
import { afterInteractions } from '@/core/util/afterInteractions';
import type { Id } from '@/core/util/read';
import { withTimeout } from '@/core/util/withTimeout';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import { SplashView } from '@/ui/widgets/SplashPicture';

import { appStartActions, AppStartScreen } from './AppStartScreen';

/** If the update service doesn't respond in time, the app starts without an update. */
const UPDATE_CHECK_TIMEOUT_MS = 3000;
/** An update that takes longer to download is used at the next start. */
const UPDATE_FETCH_TIMEOUT_MS = 10_000;

class Loading extends AppStartScreen {
  componentDidMount() {
    afterInteractions(async () => {
      try {
        const check = checkForUpdate();
        const isNew = await withTimeout(check, UPDATE_CHECK_TIMEOUT_MS);
        // If the response arrives after this timeout, download the update in the background. It is then used at the next
        // start.
        if (isNew === null) check.then((isLateNew) => (isLateNew ? fetchUpdate() : undefined)).catch(ErrorReporter.notify);
        // If the member has tapped a notification, open its screen at once. The update is then used at the next start.
        const timeoutMs = isTargetWaiting() ? 0 : UPDATE_FETCH_TIMEOUT_MS;
        if (
          isNew &&
          (await withTimeout(
            fetchUpdate().then(() => !isTargetWaiting()),
            timeoutMs,
          ))
        ) {
          await reloadApp();
          return;
        }
      } catch (error) {
        ErrorReporter.notify(error);
      }
      await this._bootstrapAsync();
    });
  }

  _startInParallel(id: Id) {
    requestTracking();
    this._getBanner(id).catch(() => undefined);
  }

  _openApp() {
    this.props.navigateTo('AppNavigator', { initialLoaded: true }, 'replace');
  }

  _openRegistrationStep(screen: AuthRoute) {
    this._openSignIn({ screen, params: { initialLoaded: true } });
  }

  _openSignIn(params?: { screen: AuthRoute; params: object }) {
    this.props.navigateTo('AppNavigator', { screen: 'AuthNavigator', initial: false, params }, 'replace');
  }

  render() {
    return <SplashView />;
  }
}

export const LoadingScreen = connect(null, appStartActions)(_enhancedNavigation(Loading));
