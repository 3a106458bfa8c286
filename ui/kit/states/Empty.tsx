import { EmptyState } from './EmptyState';
import type { EmptyStateProps } from './EmptyState';

/**
 * Shown by a screen or list that has no content, in an older style than `EmptyV3`. Also shown instead of a screen, or of the
 * whole app, if rendering it has failed.
 */
export const Empty = (props: EmptyStateProps) => <EmptyState variant="first" {...props} />;
