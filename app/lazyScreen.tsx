import { Component, useEffect, useState } from 'react';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorReporter } from '@/core/platform/errorReporter';
import { WHITE } from '@/core/util/colors';
import { isBrowser } from '@/core/util/system';
import { Loader } from '@/ui/kit/states/Loader';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';

import type { LoadScreen } from './routes';
import { useGoBack } from './useGoBack';

type ScreenFile = Awaited<ReturnType<LoadScreen>>;

const loadedScreens = new Map<LoadScreen, ComponentType>();

/** Loads the file with a screen's code. Can also be called in advance, so that the screen opens faster later. */
export async function fetchScreen(load: LoadScreen): Promise<void> {
  const loading: Promise<ScreenFile> & { _result?: Partial<ScreenFile> } = load();
  // On phones, all files are installed with the app, so the promise of Expo's `import()` already contains the module in
  // `_result`. Store the module now, so that no spinner appears before the screen.
  const { _result: loaded } = loading;
  if (loaded?.default) loadedScreens.set(load, loaded.default);
  loadedScreens.set(load, (await loading).default);
}

const ScreenNotLoaded = ({ onRetry }: { onRetry: () => void }) => <LoadFailed onRetry={onRetry} onBack={useGoBack()} />;

/** Returns a component that loads the screen's file when the screen is first opened. If that fails, the member can retry. */
export const lazyScreen = (load: LoadScreen): ComponentType =>
  class LazyScreen extends Component<object, { hasFailed: boolean }> {
    state = { hasFailed: false };

    constructor(props: object) {
      super(props);
      if (!isBrowser) fetchScreen(load).catch(() => undefined);
    }

    componentDidMount() {
      if (!loadedScreens.has(load)) void this._load();
    }

    _load = async () => {
      this.setState({ hasFailed: false });
      try {
        await fetchScreen(load);
        this.forceUpdate();
      } catch (error) {
        ErrorReporter.notify(error);
        this.setState({ hasFailed: true });
      }
    };

    render() {
      const Screen = loadedScreens.get(load);
      if (Screen) return <Screen {...this.props} />;
      if (this.state.hasFailed) return <ScreenNotLoaded onRetry={this._load} />;
      return (
        <View style={styles.waiting}>
          <Loader isLoading />
        </View>
      );
    }
  };

/**
 * Returns a component that renders the screen only after the tab bar. Without this, the tab bar would appear later, because
 * the first tab's screen takes long to render.
 */
export function afterTabs(Screen: ComponentType): ComponentType {
  return function AfterTabs(props) {
    const [areTabsRendered, setTabsRendered] = useState(false);
    useEffect(() => setTabsRendered(true), []);
    return areTabsRendered && <Screen {...props} />;
  };
}

const styles = StyleSheet.create({ waiting: { flex: 1, backgroundColor: WHITE } });
