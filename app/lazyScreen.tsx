import { createContext, lazy, useContext, useState } from 'react';
import type { ComponentType } from 'react';

import { ErrorReporter } from '@/core/platform/errorReporter';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';

import type { LoadScreen } from './routes';
import { useWayBack } from './useWayBack';

const LoadAgain = createContext<() => void>(() => undefined);

/** Stands where a screen would whose file didn't arrive. */
function ScreenNotLoaded() {
  return <LoadFailed onRetry={useContext(LoadAgain)} onBack={useWayBack()} />;
}

const arrived = new Map<LoadScreen, ComponentType>();

/** Also ahead of its first opening. */
export async function fetchScreen(load: LoadScreen): Promise<{ default: ComponentType }> {
  const screen = await load();
  arrived.set(load, screen.default);
  return screen;
}

/** A screen whose file is fetched when it is first opened, and asked for again when that failed. */
export function lazyScreen(load: LoadScreen): ComponentType {
  const fetched = () =>
    lazy(() =>
      fetchScreen(load).catch((error: unknown) => {
        ErrorReporter.notify(error);
        return { default: ScreenNotLoaded };
      }),
    );
  let Awaited = fetched();

  return function LazyScreen(props) {
    // Drawn at once when its file is there: React would show the loader for a third of a second all the same.
    const [Screen, setScreen] = useState<ComponentType>(() => arrived.get(load) ?? Awaited);
    const again = () => {
      Awaited = fetched();
      setScreen(() => Awaited);
    };
    return (
      <LoadAgain value={again}>
        <Screen {...props} />
      </LoadAgain>
    );
  };
}
