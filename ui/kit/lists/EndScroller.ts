import { createRef } from 'react';

import type { List } from './List';

/**
 * The scrolling stops when the list's content hasn't grown for this time. The time must be longer than the list needs to
 * render its next rows.
 */
const SETTLE_MS = 2000;

/**
 * Scrolls a long list to its last row. The position of that row is only known after all rows before it have been rendered.
 */
export class EndScroller<R> {
  readonly list = createRef<List<R>>();
  _height = 0;
  _scrolling: ReturnType<typeof setTimeout> | undefined;

  show = (): void => {
    this._scroll();
    clearTimeout(this._scrolling);
    this._scrolling = setTimeout(this.stop, SETTLE_MS);
  };

  stop = (): void => {
    clearTimeout(this._scrolling);
    this._scrolling = undefined;
  };

  /** Continues to scroll when the content grows, because each newly rendered row moves the end of the list further down. */
  onContentSizeChange = (_width: number, height: number): void => {
    this._height = height;
    if (this._scrolling) this.show();
  };

  /**
   * Doesn't use `scrollToEnd`, which estimates the end from the rows that are already rendered. The height of the content is
   * too large as an offset, but the list stops at its end anyway.
   */
  _scroll(): void {
    this.list.current?.scrollToOffset({ offset: this._height });
  }
}
