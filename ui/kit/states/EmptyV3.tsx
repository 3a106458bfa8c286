import { EmptyState } from './EmptyState';
import type { EmptyStateProps } from './EmptyState';

/** Shown by a list or a screen that has no content. */
export const EmptyV3 = (props: EmptyStateProps) => <EmptyState variant="v3" {...props} />;
