import { createContext, lazy, useContext, useEffect, useState } from 'react';
import type { ComponentType } from 'react';

import { ErrorReporter } from '@/core/platform/errorReporter';
import { reloadIfOutdated } from '@/core/platform/updates';
import { isBrowser } from '@/core/util/system';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';

import type { LoadScreen } from './routes';
import { useGoBack } from './useGoBack';

const RetryLoad = createContext<() => void>(() => undefined);

/** Stands where a screen would whose file didn't arrive. */
function ScreenNotLoaded() {
  const retry = useContext(RetryLoad);
  const onPress = () => {
    // Never by itself: what was typed on the screens below is lost with the page.
    void reloadIfOutdated();
    retry();
  };
  return <LoadFailed onRetry={retry} onPress={onPress} onBack={useGoBack()} />;
}

const loadedScreens = new Map<LoadScreen, ComponentType>();

interface ScreenFile {
  default: ComponentType;
}

/** Also ahead of its first opening. */
export async function fetchScreen(load: LoadScreen): Promise<ScreenFile> {
  const loading: Promise<ScreenFile> & { _result?: Partial<ScreenFile> } = load();
  // Phones have every file from the start: Expo's `import()` holds it here, besides promising it.
  if (loading._result?.default) loadedScreens.set(load, loading._result.default);
  const screen = await loading;
  loadedScreens.set(load, screen.default);
  return screen;
}

/** A screen whose file is fetched when it is first opened, and asked for again when that failed. */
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
    // Drawn at once when its file is there: React would show the loader for a third of a second all the same.
    const [Screen, setScreen] = useState<ComponentType>(() => {
      if (!isBrowser && !loadedScreens.has(load)) fetchScreen(load).catch(() => undefined);
      return loadedScreens.get(load) ?? LazyComponent;
    });
    const again = () => {
      LazyComponent = createLazy();
      setScreen(() => LazyComponent);
    };
    return (
      <RetryLoad value={again}>
        <Screen {...props} />
      </RetryLoad>
    );
  };
}

/** The first tab's screen takes longer to draw than all around it, so the tabs come first. */
export function afterTabs(Screen: ComponentType): ComponentType {
  return function AfterTabs(props) {
    const [areTabsRendered, setTabsRendered] = useState(false);
    useEffect(() => setTabsRendered(true), []);
    return areTabsRendered && <Screen {...props} />;
  };
}
