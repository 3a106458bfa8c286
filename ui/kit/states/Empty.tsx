import { EmptyState } from './EmptyState';
import type { EmptyStateProps } from './EmptyState';

/** An empty or failed screen in the older look; also what is left when drawing the app failed. */
export const Empty = (props: EmptyStateProps) => <EmptyState variant="first" {...props} />;
