import type { ReactNode } from 'react';

import { ScreenTransition } from '@/core/platform/screenTransition';
import { ErrorBoundary } from '@/ui/kit/states/ErrorBoundary';

import { ScreenFailed } from './ScreenFailed';

/** Wraps every screen of a stack. Shows an error page if the screen fails to render. */
export const ScreenLayout = ({ children }: { children: ReactNode }) => (
  <ScreenTransition>
    <ErrorBoundary fallback={(retry) => <ScreenFailed onReload={retry} />}>{children}</ErrorBoundary>
  </ScreenTransition>
);
