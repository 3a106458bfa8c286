import { createRef } from 'react';

import type { List } from './List';

/** Longer than it takes to draw the next rows. */
const SETTLE_MS = 2000;

/** Takes a long list to its last row, whose place is known only once the rows before it are drawn. */
export class EndScroller<R> {
  readonly list = createRef<List<R>>();
  private height = 0;
  private scrolling: ReturnType<typeof setTimeout> | undefined;

  show = (): void => {
    this.scroll();
    clearTimeout(this.scrolling);
    this.scrolling = setTimeout(this.stop, SETTLE_MS);
  };

  stop = (): void => {
    clearTimeout(this.scrolling);
    this.scrolling = undefined;
  };

  /** Rows get their height only on the way to them, which moves the end further down. */
  onContentSizeChange = (_width: number, height: number): void => {
    this.height = height;
    if (this.scrolling) this.show();
  };

  /** `scrollToEnd` would guess the end from the rows drawn so far; nothing scrolls further than it can. */
  private scroll(): void {
    this.list.current?.scrollToOffset({ offset: this.height });
  }
}
