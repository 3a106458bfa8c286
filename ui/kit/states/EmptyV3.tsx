import { EmptyState } from './EmptyState';
import type { EmptyStateProps } from './EmptyState';

/** An empty list or screen. */
export const EmptyV3 = (props: EmptyStateProps) => <EmptyState variant="v3" {...props} />;
