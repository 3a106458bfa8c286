import { Component } from 'react';
import type { ReactNode } from 'react';

import { ErrorReporter } from '@/core/platform/errorReporter';

interface Props {
  /** Drawn in place of children that failed to draw; otherwise nothing is. It can have them drawn anew. */
  fallback?: (again: () => void) => ReactNode;
  children?: ReactNode;
}

/** Keeps a failure while drawing from what stands around it, and reports it. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  state = { hasFailed: false };

  componentDidCatch(error: Error) {
    ErrorReporter.notify(error);
  }

  _again = () => this.setState({ hasFailed: false });

  render() {
    const { fallback, children } = this.props;
    return this.state.hasFailed ? fallback?.(this._again) : children;
  }
}
