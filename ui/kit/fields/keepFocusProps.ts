import { isBrowser } from '@/core/util/system';

/**
 * Keeps the focus in a text field when the member clicks its suggestions or the elements below them. Otherwise, browsers
 * would close or move the list before the click is complete.
 */
export const keepFocusProps = isBrowser ? { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() } : {};
