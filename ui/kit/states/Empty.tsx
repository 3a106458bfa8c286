import { EmptyState } from './EmptyState';
import type { EmptyStateProps } from './EmptyState';

/**
 * Replaces a screen or list that is empty, in an older style than `EmptyV3`. Also replaces a screen, or the whole app, if
 * rendering it has failed.
 */
export const Empty = (props: EmptyStateProps) => <EmptyState variant="first" {...props} />;
