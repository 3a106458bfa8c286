import { createContext, lazy, useContext, useState } from 'react';
import type { ComponentType } from 'react';

import { ErrorReporter } from '@/core/services/errorReporter';
import { LoadFailed } from '@/ui/kit/LoadFailed';

import type { LoadScreen } from './routes';

const LoadAgain = createContext<() => void>(() => undefined);

/** Stands where a screen would whose file didn't arrive. */
function ScreenNotLoaded() {
  return <LoadFailed onRetry={useContext(LoadAgain)} />;
}

/** A screen whose file is fetched when it is first opened, and asked for again when that failed. */
export function lazyScreen(load: LoadScreen): ComponentType {
  const fetched = () =>
    lazy(() =>
      load().catch((error: unknown) => {
        ErrorReporter.notify(error);
        return { default: ScreenNotLoaded };
      }),
    );
  let Screen = fetched();

  return function LazyScreen(props) {
    const [, drawAgain] = useState(0);
    const again = () => {
      Screen = fetched();
      drawAgain((times) => times + 1);
    };
    return (
      <LoadAgain value={again}>
        <Screen {...props} />
      </LoadAgain>
    );
  };
}
