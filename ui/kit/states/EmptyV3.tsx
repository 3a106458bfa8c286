import { EmptyState } from './EmptyState';
import type { EmptyStateProps } from './EmptyState';

/** An empty list or screen. */
export const EmptyV3 = (props: EmptyStateProps) => <EmptyState look="v3" {...props} />;
