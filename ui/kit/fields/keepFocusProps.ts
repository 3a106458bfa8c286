import { isBrowser } from '@/core/util/system';

/**
 * Props for the suggestions of a text field and for the elements below the field. In browsers, a click on these elements
 * then leaves the focus in the field. Without these props, the field would lose the focus and the suggestions would close, so
 * the clicked element would disappear or move before the click is complete.
 */
export const keepFocusProps = isBrowser ? { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() } : {};
