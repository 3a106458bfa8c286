import { Component } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';

import { fontFiles } from '@/assets/fonts/fontFiles';
import { followFonts, loadAsset, loadFonts } from '@/core/platform/assets';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { hideLaunchScreen, keepLaunchScreen } from '@/core/platform/splash';
import { initDb } from '@/core/storage/chatRoomsDb';
import { appStore } from '@/core/store/store';
import { PALE_BLUE_TWO, WHITE } from '@/core/util/colors';
import { withTimeout } from '@/core/util/withTimeout';
import { isBrowser } from '@/core/util/system';
import { container } from '@/ui/kit/layout/sharedStyles';
import { loadIcons } from '@/ui/kit/pictures/Icon';
import { AppColumn } from '@/ui/kit/screen/AppColumn';
import { Empty } from '@/ui/kit/states/Empty';
import { ErrorBoundary } from '@/ui/kit/states/ErrorBoundary';
import { splashPicture, SplashView } from '@/ui/widgets/SplashPicture';

import { fetchScreen } from './lazyScreen';
import { RootNavigator } from './RootNavigator';
import { authRoutes, sharedRoutes } from './routes';
import { deferredImages, startImages } from './startImages';
import { initializeApp } from './initializeApp';

initializeApp();

/** Phones have all of them at hand, and a text that is drawn before its font has come keeps the system's. */
const isOfFirstScreen = ([family]: [string, unknown]) => !isBrowser || family.startsWith('Circular');
const firstFonts = Object.fromEntries(Object.entries(fontFiles).filter(isOfFirstScreen));
const otherFonts = Object.fromEntries(Object.entries(fontFiles).filter((font) => !isOfFirstScreen(font)));

/** After as long, browsers draw a text without its font, until that is there. */
const FONT_TIMEOUT_MS = 3000;

/** By then the first tab is drawn, and nothing takes the processor from it. */
const BACKGROUND_LOAD_DELAY_MS = 1500;

/** Where members go first: their files are fetched ahead, so that no tap waits for one. */
const SCREENS_TO_PREFETCH = [
  sharedRoutes.TimelineScreen, sharedRoutes.FeedDetailScreen, sharedRoutes.FeedPostScreen, sharedRoutes.ShareScreen,
  sharedRoutes.NotificationScreen, sharedRoutes.ChatScreen, authRoutes.LoginScreen,
];

interface AppProps {
  /** Opens the app without waiting for pictures, fonts and the database. */
  skipLoadingScreen?: boolean;
}

interface AppRootState {
  areResourcesReady: boolean;
  isLoadingComplete: boolean;
}

/** What can't be had is reported, and the app opens without it. */
const reportFailure = (task: Promise<unknown>) => task.catch((error: unknown) => ErrorReporter.notify(error));

/** One after the other, so that whatever a tap asks for meanwhile gets most of the line. */
async function prefetchScreens() {
  // The arrow of their headers.
  void loadIcons('Entypo').catch(() => undefined);
  // One that doesn't arrive is asked for again when it is opened, and reported then.
  for (const { load } of SCREENS_TO_PREFETCH) await fetchScreen(load).catch(() => undefined);
  for (const picture of deferredImages) await reportFailure(loadAsset(picture));
}

class AppRoot extends Component<AppProps, AppRootState> {
  state: AppRootState = { areResourcesReady: false, isLoadingComplete: false };

  private _hasLoadedInBackground = false;

  constructor(props: AppProps) {
    super(props);
    reportFailure(keepLaunchScreen());
  }

  async componentDidMount() {
    this._loadResources();
    await reportFailure(loadAsset(splashPicture));
    this.setState({ areResourcesReady: true });
  }

  /** The first screen waits only for what it draws itself. */
  async _loadResources() {
    const fonts = Promise.all([loadFonts(firstFonts), loadIcons('MaterialCommunityIcons')]);
    const pictures = startImages.map(loadAsset);
    await Promise.all([isBrowser ? withTimeout(fonts, FONT_TIMEOUT_MS) : fonts, ...pictures].map(reportFailure));
    this.setState({ areResourcesReady: true, isLoadingComplete: true });
    this._hideLaunchScreen();
  }

  _loadInBackground = () => {
    if (this._hasLoadedInBackground) return;
    this._hasLoadedInBackground = true;
    setTimeout(() => {
      reportFailure(followFonts(otherFonts));
      reportFailure(initDb());
      void prefetchScreens();
    }, BACKGROUND_LOAD_DELAY_MS);
  };

  _hideLaunchScreen = () => void reportFailure(hideLaunchScreen());

  render() {
    const { areResourcesReady, isLoadingComplete } = this.state;
    const isOpen = isLoadingComplete || (areResourcesReady && this.props.skipLoadingScreen);
    return (
      <Provider store={appStore}>
        {/* Browsers draw a text again once its font has come, so there the app starts below the splash. Phones don't. */}
        {(isOpen || isBrowser) && <RootNavigator onOpened={this._loadInBackground} />}
        {!isOpen && <View style={styles.cover}>{areResourcesReady && <SplashView onSettled={this._hideLaunchScreen} />}</View>}
      </Provider>
    );
  }
}

export const App = (props: AppProps) => (
  <View style={styles.around}>
    <AppColumn style={container}>
      <ErrorBoundary fallback={() => <Empty error />}>
        <AppRoot {...props} />
      </ErrorBoundary>
    </AppColumn>
  </View>
);

// Seen only beside the column of a wide browser window.
const styles = StyleSheet.create({
  around: { flex: 1, backgroundColor: PALE_BLUE_TWO },
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: WHITE },
});
