import { Component } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { fontFiles } from '@/assets/fonts/fontFiles';
import { loadAssets, loadFonts } from '@/core/platform/assets';
import { hideLaunchScreen, keepLaunchScreen } from '@/core/platform/splash';
import { ErrorBoundary } from '@/core/services/ErrorBoundary';
import { ErrorReporter } from '@/core/services/errorReporter';
import { initDb } from '@/core/storage/chatRoomsDb';
import { appStore } from '@/core/store/store';
import { AppColumn } from '@/ui/kit/AppColumn';
import { Empty } from '@/ui/kit/Empty';
import { container } from '@/ui/kit/sharedStyles';

import { RootNavigator } from './RootNavigator';
import { splashPicture, SplashView } from './SplashPicture';
import { startPictures } from './startPictures';
import { startProgram } from './startProgram';

startProgram();

interface AppProps {
  /** Opens the app without waiting for pictures, fonts and the database. */
  skipLoadingScreen?: boolean;
}

interface AppRootState {
  areResourcesReady: boolean;
  isLoadingComplete: boolean;
}

/** What can't be had is reported, and the app opens without it. */
const settle = (work: Promise<unknown>) => work.catch((error: unknown) => ErrorReporter.notify(error));

class AppRoot extends Component<AppProps, AppRootState> {
  state: AppRootState = { areResourcesReady: false, isLoadingComplete: false };

  private _isLoading = false;

  constructor(props: AppProps) {
    super(props);
    settle(keepLaunchScreen());
  }

  async componentDidMount() {
    await settle(loadAssets([splashPicture]));
    this.setState({ areResourcesReady: true });
  }

  _loadResources = async () => {
    if (this._isLoading) return;
    this._isLoading = true;
    await settle(hideLaunchScreen());
    await Promise.all([initDb(), ...startPictures.map((picture) => loadAssets([picture])), loadFonts(fontFiles)].map(settle));
    this.setState({ isLoadingComplete: true });
  };

  render() {
    const { areResourcesReady, isLoadingComplete } = this.state;
    if (!areResourcesReady) return null;
    if (!isLoadingComplete && !this.props.skipLoadingScreen) return <SplashView onSettled={this._loadResources} />;
    return (
      <Provider store={appStore}>
        <RootNavigator />
      </Provider>
    );
  }
}

const Sorry = () => <Empty error />;

export function App(props: AppProps) {
  return (
    <SafeAreaProvider>
      <AppColumn style={container}>
        <ErrorBoundary FallbackComponent={Sorry}>
          <AppRoot {...props} />
        </ErrorBoundary>
      </AppColumn>
    </SafeAreaProvider>
  );
}
