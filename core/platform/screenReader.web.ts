/** Browsers tell nobody whether they are read out, and read out what can't be seen, too. */
export const onScreenReader = (_listener: (isOn: boolean) => void) => (): void => undefined;

/** They know `aria-live`. */
export const announce = (_words: string): void => undefined;
