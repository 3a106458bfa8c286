/** Sets up the use of a mouse and a physical keyboard. Phones don't need this. */
export function setUpDesktopInput(): void {}
