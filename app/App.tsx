import { Component } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';

import { fontFiles } from '@/assets/fonts/fontFiles';
import { loadFontsInBackground, loadAsset, loadFonts } from '@/core/platform/assets';
import { deleteOldCopies } from '@/core/platform/cacheFiles';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { hideLaunchScreen, keepLaunchScreen } from '@/core/platform/splash';
import { initDb } from '@/core/storage/chatRoomsDb';
import { appStore } from '@/core/store/store';
import { PALE_BLUE_TWO, WHITE } from '@/core/util/colors';
import { isBrowser } from '@/core/util/system';
import { withTimeout } from '@/core/util/withTimeout';
import { container } from '@/ui/kit/layout/sharedStyles';
import { loadIcons } from '@/ui/kit/pictures/Icon';
import { AppColumn } from '@/ui/kit/screen/AppColumn';
import { ReviewPrompt } from '@/ui/kit/screen/ReviewPrompt';
import { Empty } from '@/ui/kit/states/Empty';
import { ErrorBoundary } from '@/ui/kit/states/ErrorBoundary';
import { splashPicture, SplashView } from '@/ui/widgets/SplashPicture';

import { initializeApp } from './initializeApp';
import { fetchScreen } from './lazyScreen';
import { RootNavigator } from './RootNavigator';
import { authRoutes, sharedRoutes } from './routes';
import { deferredImages, startImages } from './startImages';

initializeApp();

/**
 * True for fonts that must load before the first screen is shown. On phones this is every font, because a text that is
 * rendered before its font has loaded would keep the system font.
 */
const isOfFirstScreen = ([family]: [string, unknown]) => !isBrowser || family.startsWith('Circular');
const firstFonts = Object.fromEntries(Object.entries(fontFiles).filter(isOfFirstScreen));
const otherFonts = Object.fromEntries(Object.entries(fontFiles).filter((font) => !isOfFirstScreen(font)));

/**
 * In browsers, the app waits no longer than this for its fonts, because browsers then show texts in a fallback font until the
 * real font has loaded.
 */
const FONT_TIMEOUT_MS = 3000;

/**
 * After this delay, the first tab has usually been rendered. So loading other files in the background doesn't slow it down.
 */
const BACKGROUND_LOAD_DELAY_MS = 1500;

/**
 * The screens that members usually open first. Their files are loaded in advance, so that these screens open without delay.
 */
const SCREENS_TO_PREFETCH = [
  sharedRoutes.TimelineScreen,
  sharedRoutes.FeedDetailScreen,
  sharedRoutes.FeedPostScreen,
  sharedRoutes.ShareScreen,
  sharedRoutes.NotificationScreen,
  sharedRoutes.ChatScreen,
  authRoutes.LoginScreen,
];

interface AppProps {
  /** Opens the app as soon as the splash picture has loaded, without waiting for fonts and other pictures. */
  skipLoadingScreen?: boolean;
}

interface AppRootState {
  areResourcesReady: boolean;
  isLoadingComplete: boolean;
}

/** Reports a failed task instead of rejecting, so that the app opens anyway. */
const reportFailure = (task: Promise<unknown>) => task.catch((error: unknown) => ErrorReporter.notify(error));

/**
 * Loads the files of `SCREENS_TO_PREFETCH` one after the other, to leave most of the bandwidth to the requests of the
 * current screen.
 */
async function prefetchScreens() {
  // Also load the icon font Entypo, because it contains the back arrow in the headers of the prefetched screens.
  void loadIcons('Entypo').catch(() => undefined);
  // Ignore failures, because the file is requested again when the member opens the screen.
  for (const { load } of SCREENS_TO_PREFETCH) await fetchScreen(load).catch(() => undefined);
  for (const picture of deferredImages) await reportFailure(loadAsset(picture));
}

class AppRoot extends Component<AppProps, AppRootState> {
  state: AppRootState = { areResourcesReady: false, isLoadingComplete: false };

  constructor(props: AppProps) {
    super(props);
    void reportFailure(keepLaunchScreen());
  }

  async componentDidMount() {
    void this._loadResources();
    await reportFailure(loadAsset(splashPicture));
    this.setState({ areResourcesReady: true });
  }

  /** Loads only the fonts, icons and pictures that the first screen needs, then opens the app. */
  async _loadResources() {
    const fonts = Promise.all([loadFonts(firstFonts), loadIcons('MaterialCommunityIcons')]);
    const pictures = startImages.map(loadAsset);
    await Promise.all([isBrowser ? withTimeout(fonts, FONT_TIMEOUT_MS) : fonts, ...pictures].map(reportFailure));
    this.setState({ areResourcesReady: true, isLoadingComplete: true });
    this._hideLaunchScreen();
  }

  /** Also called after each restart of the app, for example after a sign-out. Everything is then already loaded. */
  _loadInBackground = () => {
    setTimeout(() => {
      void reportFailure(loadFontsInBackground(otherFonts));
      void reportFailure(initDb());
      void prefetchScreens();
      deleteOldCopies();
    }, BACKGROUND_LOAD_DELAY_MS);
  };

  _hideLaunchScreen = () => void reportFailure(hideLaunchScreen());

  render() {
    const { areResourcesReady, isLoadingComplete } = this.state;
    const isOpen = isLoadingComplete || (areResourcesReady && this.props.skipLoadingScreen);
    return (
      <Provider store={appStore}>
        {/* Only browsers update texts when a font loads later. So only there, the app starts behind the splash picture. */}
        {(isOpen || isBrowser) && <RootNavigator onOpened={this._loadInBackground} />}
        <ReviewPrompt />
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

// The background colour of `around` is only visible in wide browser windows, on both sides of the app's column.
const styles = StyleSheet.create({
  around: { flex: 1, backgroundColor: PALE_BLUE_TWO },
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: WHITE },
});
