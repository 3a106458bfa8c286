/** In browsers, sets up the mouse and the physical keyboard. Does nothing on phones. */
export function setUpDesktopInput(): void {}
