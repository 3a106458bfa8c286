import { createRef } from 'react';
import type { RefObject } from 'react';
import type { LayoutChangeEvent, LayoutRectangle, View } from 'react-native';

import { onKeyboard } from '@/core/platform/keyboard';
import { HP100 } from '@/core/util/sizes';

import type { List } from './List';

/** The time from focusing the text field until the keyboard is fully open. */
const KEYBOARD_DELAY_MS = 500;

/** Keeps a text field above the keyboard if the field scrolls together with a long list. */
export class FieldScroller<R> {
  /** Pass this as `ref` to the view around the list that contains the text field. */
  readonly frame = createRef<View>();
  /** The position and size of the text field in the list, including the elements around the field such as its heading. */
  _layout: LayoutRectangle | undefined;
  _keyboardHeight = 0;
  _scrollTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(readonly _list: RefObject<List<R> | null>) {}

  /** Starts listening for the keyboard. Returns a function that removes the listener and cancels a planned scroll. */
  watch(): () => void {
    const unsubscribeKeyboard = onKeyboard({ show: (height) => (this._keyboardHeight = height) });
    return () => {
      unsubscribeKeyboard();
      this.cancel();
    };
  }

  onLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    this._layout = nativeEvent.layout;
  };

  /** Returns true if the list has been scrolled up to the text field, or further. */
  isReached = (scrollTop: number): boolean => this._layout !== undefined && scrollTop <= this._layout.y;

  onFocus = (): void => {
    this.cancel();
    this._scrollTimer = setTimeout(() => this.frame.current?.measureInWindow(this._show), KEYBOARD_DELAY_MS);
  };

  /** Cancels the planned scroll to the text field. Call this when something else should be scrolled into view. */
  cancel = (): void => {
    clearTimeout(this._scrollTimer);
    this._scrollTimer = undefined;
  };

  /**
   * Scrolls the list so that the text field is above the keyboard. Above the field, this leaves space for a list of suggested
   * names. The space is as high as the keyboard, or smaller if the keyboard would otherwise cover the field.
   */
  _show = (_left: number, top: number, _width: number, height: number): void => {
    // The scroll may have been cancelled while the position was being measured.
    if (!this._layout || !this._scrollTimer) return;
    const free = Math.min(height, HP100 - this._keyboardHeight - top) - this._layout.height;
    this._list.current?.scrollToOffset({ offset: Math.max(0, this._layout.y - Math.min(this._keyboardHeight, free)) });
  };
}
