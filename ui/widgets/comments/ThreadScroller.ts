import { createRef } from 'react';
import type { LayoutChangeEvent, LayoutRectangle, View } from 'react-native';

import type { FeedComment } from '@/core/api/records/feedComment';
import { onKeyboard } from '@/core/platform/keyboard';
import { HP100 } from '@/core/util/sizes';
import type { List } from '@/ui/kit/lists/List';

/** The time from focusing the text field until the keyboard is fully open. */
const KEYBOARD_DELAY_MS = 500;
/**
 * The list has reached its end when its content hasn't grown for this time. The time must be longer than the list needs to
 * render its next rows.
 */
const SETTLE_MS = 2000;

/**
 * Scrolls the list of comments to the text field above them when the member begins to write, and to the last comment after
 * they have sent one. Call `stop` when the member touches or scrolls the list, so that nothing moves away under their finger.
 */
export class ThreadScroller {
  readonly list = createRef<List<FeedComment>>();
  /** Pass this as `ref` to the view around the list. */
  readonly frame = createRef<View>();
  /**
   * The place to which this class scrolls, or has just scrolled, the list. `undefined` after the member has touched the list, and
   * when the scroll to the end has finished.
   */
  target: 'field' | 'end' | undefined;
  _timer: ReturnType<typeof setTimeout> | undefined;
  _contentHeight = 0;
  /** The position and size of the text field in the list, including the elements around the field such as its heading. */
  _fieldLayout: LayoutRectangle | undefined;
  _keyboardHeight = 0;

  /** Starts listening for the keyboard. Returns a function that removes the listener and stops scrolling. */
  watch(): () => void {
    const unsubscribeKeyboard = onKeyboard({ show: (height) => (this._keyboardHeight = height) });
    return () => {
      unsubscribeKeyboard();
      this.stop();
    };
  }

  stop = (): void => {
    clearTimeout(this._timer);
    this.target = undefined;
  };

  onFieldLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    this._fieldLayout = nativeEvent.layout;
  };

  /** Returns true if the member has scrolled up to the text field, or further. */
  isFieldReached = (scrollTop: number): boolean =>
    this.target !== 'end' && this._fieldLayout !== undefined && scrollTop <= this._fieldLayout.y;

  /** Call this when the text field gets the focus. */
  showField = (): void => {
    this.stop();
    this.target = 'field';
    this._timer = setTimeout(() => this.frame.current?.measureInWindow(this._scrollToField), KEYBOARD_DELAY_MS);
  };

  /**
   * Scrolls the list so that the text field is above the keyboard. Above the field, this leaves space for a list of suggested
   * names. The space is as high as the keyboard, or smaller if the keyboard would otherwise cover the field.
   */
  _scrollToField = (_left: number, top: number, _width: number, height: number): void => {
    // The member may have touched something else while the position was being measured.
    if (!this._fieldLayout || this.target !== 'field') return;
    const free = Math.min(height, HP100 - this._keyboardHeight - top) - this._fieldLayout.height;
    this.list.current?.scrollToOffset({ offset: Math.max(0, this._fieldLayout.y - Math.min(this._keyboardHeight, free)) });
  };

  /**
   * Scrolls to the last comment. The list renders its rows step by step, and each new row moves the end further down. So this
   * continues until the content has stopped growing.
   */
  showEnd = (): void => {
    this.stop();
    this.target = 'end';
    this._timer = setTimeout(this.stop, SETTLE_MS);
    // This offset is larger than needed, but the list stops at its end anyway. `scrollToEnd` isn't used, because it only
    // estimates where the end is. There is no animation, because each new row would restart it.
    this.list.current?.scrollToOffset({ offset: this._contentHeight, animated: false });
  };

  onContentSizeChange = (_width: number, height: number): void => {
    this._contentHeight = height;
    if (this.target === 'end') this.showEnd();
  };
}
