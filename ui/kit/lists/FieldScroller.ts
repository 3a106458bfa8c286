import { createRef } from 'react';
import type { RefObject } from 'react';
import type { LayoutChangeEvent, LayoutRectangle, View } from 'react-native';

import { onKeyboard } from '@/core/platform/keyboard';
import { HP100 } from '@/core/util/sizes';

import type { List } from './List';

/** Time until the keyboard is open. */
const KEYBOARD_DELAY_MS = 500;

/** Keeps a text field above the keyboard if the field scrolls together with a long list. */
export class FieldScroller<R> {
  /** The view around the list. */
  readonly frame = createRef<View>();
  /** Position and size of the field, including the elements around it such as its heading. */
  private layout: LayoutRectangle | undefined;
  private keyboardHeight = 0;
  private scrollTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly list: RefObject<List<R> | null>) {}

  /** Starts listening for the keyboard. Returns a function that removes the listener. */
  watch(): () => void {
    const unsubscribeKeyboard = onKeyboard({ show: (height) => (this.keyboardHeight = height) });
    return () => {
      unsubscribeKeyboard();
      this.cancel();
    };
  }

  onLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    this.layout = nativeEvent.layout;
  };

  onFocus = (): void => {
    this.cancel();
    this.scrollTimer = setTimeout(() => this.frame.current?.measureInWindow(this.show), KEYBOARD_DELAY_MS);
  };

  /** Call this when something other than the field should be scrolled into view. */
  cancel = (): void => clearTimeout(this.scrollTimer);

  /**
   * Scrolls the list until the distance between the top of the list and the field equals the height of the keyboard. This
   * leaves space for suggested names above the field. The field never ends up behind the keyboard.
   */
  private show = (_left: number, top: number, _width: number, height: number): void => {
    if (!this.layout) return;
    const free = Math.min(height, HP100 - this.keyboardHeight - top) - this.layout.height;
    this.list.current?.scrollToOffset({ offset: Math.max(0, this.layout.y - Math.min(this.keyboardHeight, free)) });
  };
}
