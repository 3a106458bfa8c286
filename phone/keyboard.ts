import type { System } from './system';

/** The height of the keyboard, including the area of the system's navigation bar below it. */
const HEIGHT = 336;
const ANIMATION_MS = 250;

/**
 * Simulates the events of the on-screen keyboard, as in RCTKeyboardObserver.mm and ReactRootView.java. Only iOS announces
 * that the keyboard is about to open or close. Tests can also press elements behind the open keyboard.
 */
export class Keyboard {
  _isOpen = false;
  isMoving = false;

  constructor(readonly _phone: System) {}

  setOpen(isOpen: boolean): void {
    if (isOpen === this._isOpen) return;
    this._isOpen = isOpen;
    this.isMoving = true;
    const { insets, isAndroid, window } = this._phone;
    const change = isOpen ? 'Show' : 'Hide';
    const event = {
      easing: 'keyboard',
      duration: isAndroid ? 0 : ANIMATION_MS,
      endCoordinates: {
        screenX: 0,
        screenY: isOpen ? window.height - HEIGHT : window.height,
        width: window.width,
        height: isAndroid ? (isOpen ? HEIGHT - insets.bottom : 0) : HEIGHT,
      },
    };
    if (!isAndroid) this._phone.emit(`keyboardWill${change}`, event);
    this._phone.after(ANIMATION_MS, () => {
      if (this._isOpen !== isOpen) return;
      this.isMoving = false;
      this._phone.emit(`keyboardDid${change}`, event);
    });
  }
}
