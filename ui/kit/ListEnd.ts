import { createRef } from 'react';

import type { List } from './List';

/** Longer than any way to the end takes. */
const WAY = 2000;

/** Takes a long list to its last row, whose place is known only once the rows before it are drawn. */
export class ListEnd<R> {
  readonly list = createRef<List<R>>();
  private height = 0;
  private arriving: ReturnType<typeof setTimeout> | undefined;

  show = (): void => {
    this.stop();
    this.scroll();
    this.arriving = setTimeout(this.stop, WAY);
  };

  stop = (): void => {
    clearTimeout(this.arriving);
    this.arriving = undefined;
  };

  /** Rows get their height only on the way to them, which moves the end further down. */
  onContentSizeChange = (_width: number, height: number): void => {
    this.height = height;
    if (this.arriving) this.scroll();
  };

  /** `scrollToEnd` would guess the end from the rows drawn so far; nothing scrolls further than it can. */
  private scroll(): void {
    this.list.current?.scrollToOffset({ offset: this.height });
  }
}
