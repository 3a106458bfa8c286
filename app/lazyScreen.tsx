import { createContext, lazy, useContext, useEffect, useState } from 'react';
import type { ComponentType } from 'react';

import { ErrorReporter } from '@/core/platform/errorReporter';
import { isBrowser } from '@/core/util/system';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';

import type { LoadScreen } from './routes';
import { useGoBack } from './useGoBack';

const RetryLoad = createContext<() => void>(() => undefined);

/** Shown instead of a screen whose file couldn't be loaded. */
const ScreenNotLoaded = () => <LoadFailed onRetry={useContext(RetryLoad)} onBack={useGoBack()} />;

const loadedScreens = new Map<LoadScreen, ComponentType>();

interface ScreenFile {
  default: ComponentType;
}

/** Loads the file with a screen's code. Can also be called in advance, so that the screen opens faster later. */
export async function fetchScreen(load: LoadScreen): Promise<ScreenFile> {
  const loading: Promise<ScreenFile> & { _result?: Partial<ScreenFile> } = load();
  // On phones, all files are installed with the app, so the promise of Expo's `import()` already contains the module in
  // `_result`. Store the module now, so that `LazyScreen` can render it without waiting for the promise.
  const { _result: loaded } = loading;
  if (loaded?.default) loadedScreens.set(load, loaded.default);
  const screen = await loading;
  loadedScreens.set(load, screen.default);
  return screen;
}

/** Returns a component that loads the screen's file when the screen is first opened. If that fails, the member can retry. */
export function lazyScreen(load: LoadScreen): ComponentType {
  const createLazy = () =>
    lazy(() =>
      fetchScreen(load).catch((error: unknown) => {
        ErrorReporter.notify(error);
        return { default: ScreenNotLoaded };
      }),
    );
  let LazyComponent = createLazy();

  return function LazyScreen(props) {
    // If the file has already been loaded, render the screen without `lazy`. With `lazy`, React would still show the spinner
    // for a third of a second.
    const [Screen, setScreen] = useState<ComponentType>(() => {
      if (!isBrowser && !loadedScreens.has(load)) fetchScreen(load).catch(() => undefined);
      return loadedScreens.get(load) ?? LazyComponent;
    });
    const retry = () => {
      LazyComponent = createLazy();
      setScreen(() => LazyComponent);
    };
    return (
      <RetryLoad value={retry}>
        <Screen {...props} />
      </RetryLoad>
    );
  };
}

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
