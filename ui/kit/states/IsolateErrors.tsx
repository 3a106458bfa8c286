import { Children } from 'react';
import type { ReactNode } from 'react';

import { ErrorBoundary } from './ErrorBoundary';

/** Cards or sections that stand side by side: one that fails to draw takes none of the others along. `List` has it for its rows. */
export const IsolateErrors = ({ children }: { children?: ReactNode }) =>
  Children.map(children, (child) => <ErrorBoundary>{child}</ErrorBoundary>);
