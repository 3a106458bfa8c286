import { createRef } from 'react';

import type { List } from './List';

/**
 * The scrolling stops when the list's content hasn't grown for this time. The time must be longer than the list needs to
 * render its next rows.
 */
const SETTLE_MS = 2000;

/**
 * Scrolls a list to its last row. The list renders its rows step by step, and each new row moves the end further down. So this
 * class continues to scroll until the content has stopped growing. With hundreds of rows, this takes many seconds.
 */
export class EndScroller<R> {
  readonly list = createRef<List<R>>();
  _height = 0;
  _scrolling: ReturnType<typeof setTimeout> | undefined;

  get isScrolling(): boolean {
    return this._scrolling !== undefined;
  }

  show = (): void => {
    this._scroll();
    clearTimeout(this._scrolling);
    this._scrolling = setTimeout(this.stop, SETTLE_MS);
  };

  stop = (): void => {
    clearTimeout(this._scrolling);
    this._scrolling = undefined;
  };

  onContentSizeChange = (_width: number, height: number): void => {
    this._height = height;
    if (this._scrolling) this.show();
  };

  /**
   * Scrolls down by the whole height of the content. This is too far, but the list stops at its end anyway. `scrollToEnd`
   * isn't used, because it only estimates where the end is. There is no animation, because each new row would restart it.
   */
  _scroll(): void {
    this.list.current?.scrollToOffset({ offset: this._height, animated: false });
  }
}
