import { Children } from 'react';
import type { ReactNode } from 'react';

import { ErrorBoundary } from './ErrorBoundary';

/**
 * Wraps each child in its own `ErrorBoundary`. So if one card or section can't be rendered, the other ones stay visible.
 * `List` already does this for its rows.
 */
export const IsolateErrors = ({ children }: { children?: ReactNode }) =>
  Children.map(children, (child) => <ErrorBoundary>{child}</ErrorBoundary>);
