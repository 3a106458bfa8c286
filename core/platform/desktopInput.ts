/** What a mouse and a real keyboard need; a phone is touched. */
export function setUpDesktopInput(): void {}
