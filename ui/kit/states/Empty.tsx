import { EmptyState } from './EmptyState';
import type { EmptyStateProps } from './EmptyState';

/** An empty or failed screen in the older style. The app also shows it if rendering has failed completely. */
export const Empty = (props: EmptyStateProps) => <EmptyState variant="first" {...props} />;
