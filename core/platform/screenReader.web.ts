/**
 * Browsers don't tell pages whether a screen reader is on, so the listener is never called. This does no harm, because
 * screen readers in browsers also read controls that are invisible.
 */
export const onScreenReader = (_listener: (isOn: boolean) => void) => (): void => undefined;

/** Does nothing, because screen readers in browsers already read texts that have `aria-live`. */
export const announce = (_words: string): void => undefined;
