import { isBrowser } from '@/core/util/system';

/**
 * Keeps the focus in a text field when the member clicks its suggestions or the elements below them. Without these props,
 * the field would lose the focus, and the list would close or move before the click is complete.
 */
export const keepFocusProps = isBrowser ? { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() } : {};
