import { Component } from 'react';
import type { ComponentType, ReactNode } from 'react';

import { ErrorReporter } from '@/core/services/errorReporter';

interface ErrorBoundaryProps {
  FallbackComponent: ComponentType;
  children?: ReactNode;
}

/** Draws its fallback in place of children that failed to draw, and reports why they did. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  componentDidCatch(error: Error) {
    ErrorReporter.notify(error);
  }

  render() {
    const { FallbackComponent, children } = this.props;
    return this.state.failed ? <FallbackComponent /> : children;
  }
}
