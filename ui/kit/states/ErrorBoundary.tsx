import { Component } from 'react';
import type { ReactNode } from 'react';

import { ErrorReporter } from '@/core/platform/errorReporter';

interface Props {
  /**
   * Replaces children that have thrown an error. By default, nothing is shown. Call `retry` to render the children again.
   */
  fallback?: (retry: () => void) => ReactNode;
  children?: ReactNode;
}

/** Catches and reports errors that its children throw while rendering. The elements around it stay visible. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  state = { hasFailed: false };

  componentDidCatch(error: Error) {
    ErrorReporter.notify(error);
  }

  _retry = () => this.setState({ hasFailed: false });

  render() {
    const { fallback, children } = this.props;
    return this.state.hasFailed ? fallback?.(this._retry) : children;
  }
}
