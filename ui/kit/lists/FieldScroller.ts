import { createRef } from 'react';
import type { RefObject } from 'react';
import type { LayoutChangeEvent, LayoutRectangle, View } from 'react-native';

import { onKeyboard } from '@/core/platform/keyboard';
import { HP100 } from '@/core/util/sizes';

import type { List } from './List';

/** Until the keyboard is up. */
const KEYBOARD_DELAY_MS = 500;

/** Keeps a field that stands among what a long list scrolls above the keyboard. */
export class FieldScroller<R> {
  /** Of the list. */
  readonly frame = createRef<View>();
  /** Of the field with what belongs to it. */
  private place: LayoutRectangle | undefined;
  private keyboard = 0;
  private focusing: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly list: RefObject<List<R> | null>) {}

  /** Gives what ends it. */
  watch(): () => void {
    const unsubscribeKeyboard = onKeyboard({ show: (height) => (this.keyboard = height) });
    return () => {
      unsubscribeKeyboard();
      this.cancel();
    };
  }

  onLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    this.place = nativeEvent.layout;
  };

  onFocus = (): void => {
    this.cancel();
    this.focusing = setTimeout(() => this.frame.current?.measureInWindow(this.show), KEYBOARD_DELAY_MS);
  };

  /** From here on something else comes into sight. */
  cancel = (): void => clearTimeout(this.focusing);

  /** As far down as the keyboard is high, which leaves room for suggested names, but never behind the keyboard. */
  private show = (_left: number, top: number, _width: number, height: number): void => {
    if (!this.place) return;
    const free = Math.min(height, HP100 - this.keyboard - top) - this.place.height;
    this.list.current?.scrollToOffset({ offset: Math.max(0, this.place.y - Math.min(this.keyboard, free)) });
  };
}
