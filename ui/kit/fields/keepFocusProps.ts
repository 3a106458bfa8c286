import { isBrowser } from '@/core/util/system';

/**
 * For the view round a field's suggestions, and round what stands below them: in a browser a press takes the focus from the
 * field, which would move or close the list before the press is over.
 */
export const keepFocusProps = isBrowser ? { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() } : {};
