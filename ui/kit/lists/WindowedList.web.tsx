import { createRef, PureComponent, startTransition } from 'react';
import type { CSSProperties, ReactElement } from 'react';
import { ScrollView } from 'react-native';
import type { ScrollViewProps } from 'react-native';

interface Props<R> extends Omit<ScrollViewProps, 'onScrollBeginDrag'> {
  data: readonly R[] | undefined;
  renderItem: (info: { item: R; index: number }) => ReactElement;
  keyExtractor: (row: R) => string;
  ListHeaderComponent?: ReactElement | null;
  ListEmptyComponent: ReactElement;
  ListFooterComponent: ReactElement;
  /** Called when the member scrolls with the mouse wheel or a finger, but not when the app scrolls the list. */
  onScrollBeginDrag?: () => void;
  onEndReached: () => void;
  /** The distance from the end at which `onEndReached` is called. 1 is the visible height of the list. */
  onEndReachedThreshold: number;
  /**
   * Shows the first row at the bottom, as in a chat. If the member has scrolled up, new rows at the bottom don't move the
   * visible rows.
   */
  inverted?: boolean | null;
}

type Rect = Pick<DOMRect, 'top' | 'bottom' | 'height'>;

/** The rendered rows: `first` is the index of the first one, and `end` the index after the last one. */
interface RowRange {
  first: number;
  end: number;
}

interface Anchor {
  row: Element;
  top: number;
}

const INITIAL_ROWS = 5;
/**
 * Distances between a row and the visible part of the list. 1 is the height of this part. Rows that are closer than
 * `RENDER_DISTANCE` are rendered. Rows that are further away than `REMOVE_DISTANCE` are removed from the page.
 */
const RENDER_DISTANCE = 1.5;
const REMOVE_DISTANCE = 2;

const DRAGS = ['wheel', 'touchmove'] as const;

/**
 * The style of an inverted list. With this style, browsers measure the scroll position from the bottom. So the visible rows
 * don't move when rows are added at the top.
 */
const UPWARDS = { flexDirection: 'column-reverse' } as const;

/** Mirrors a position vertically. So the code below can treat an inverted list like a normal one, from top to bottom. */
const mirrored = ({ top, bottom, height }: DOMRect): Rect => ({ top: -bottom, bottom: -top, height });

const ROW: CSSProperties = { display: 'flex', flexDirection: 'column', contain: 'layout style' };

/**
 * The list for browsers. React renders the rows one by one in a transition, so that even fast scrolling stays smooth. Rows
 * that have never been rendered take up no space, so the list doesn't have to estimate their heights.
 */
export class WindowedList<R> extends PureComponent<Props<R>, RowRange> {
  static getDerivedStateFromProps<R>({ data }: Props<R>, { first, end }: RowRange): RowRange | null {
    const count = data?.length ?? 0;
    if (first < end && end <= count) return null;
    const last = Math.min(Math.max(end, INITIAL_ROWS), count);
    return { first: Math.max(0, Math.min(first, last - INITIAL_ROWS)), end: last };
  }

  state: RowRange = { first: 0, end: 0 };

  /**
   * Contains the rendered rows, and an empty element before and after them, in place of the rows that were removed from the
   * page. There must be no other element around the rows. When the content above changes its height, browsers keep one element
   * at its place on the screen. They might choose the element around the rows, and the visible rows would then move.
   */
  _content = createRef<HTMLDivElement>();
  _view: HTMLElement | null = null;
  _resizes = new ResizeObserver(() => this._scheduleUpdate());
  /**
   * The heights of all rows that have ever been rendered, by key. When a row is removed from the page, because it is far from
   * the visible part, empty space of the same height replaces it.
   */
  _heights = new Map<string, number>();
  _frame = 0;
  _isDrawing = false;
  /**
   * The number of rows when `onEndReached` was last called. While the member stays near the end, `onEndReached` is only
   * called again after this number has changed. 0 while the member is far from the end.
   */
  _endReachedLength = 0;

  /**
   * Returns a visible row and its position, so that `componentDidUpdate` can keep this row in place. Returns null if the list
   * isn't inverted, or if the member hasn't scrolled up.
   */
  getSnapshotBeforeUpdate(): Anchor | null {
    if (!this.props.inverted || !this._view?.scrollTop) return null;
    const { top, bottom } = this._view.getBoundingClientRect();
    const row = this._rowElements().find((element) => {
      const rect = element.getBoundingClientRect();
      return rect.top < bottom && rect.bottom > top;
    });
    return row ? { row, top: row.getBoundingClientRect().top } : null;
  }

  componentDidUpdate(_props: Props<R>, _state: RowRange, anchor: Anchor | null) {
    // Usually, browsers keep the visible rows in place when rows are added. They don't if the empty space around the rows
    // changes at the same time. So scroll by the distance that the row in `anchor` has moved.
    const moved = anchor?.row.isConnected ? anchor.row.getBoundingClientRect().top - anchor.top : 0;
    // Setting `scrollTop` stops a running scroll animation, even if the value doesn't change. So only set it if the row has
    // moved.
    if (this._view && Math.abs(moved) >= 1) this._view.scrollTop += moved;
    this._scheduleUpdate();
  }

  componentWillUnmount() {
    cancelAnimationFrame(this._frame);
  }

  // Uses the element's method `scroll`. Normally, its method `scrollTo` does the same, but React Native has replaced it with
  // a method that expects other parameters.
  scrollToOffset = ({ offset, animated = true }: { offset: number; animated?: boolean }) =>
    this._view?.scroll({ top: offset, behavior: animated ? 'smooth' : 'auto' });

  _onDrag = () => this.props.onScrollBeginDrag?.();

  _setView = (view: unknown) => {
    this._resizes.disconnect();
    this._view?.removeEventListener('scroll', this._scheduleUpdate);
    for (const event of DRAGS) this._view?.removeEventListener(event, this._onDrag);
    this._view = view instanceof HTMLElement ? view : null;
    this._view?.addEventListener('scroll', this._scheduleUpdate, { passive: true });
    for (const event of DRAGS) this._view?.addEventListener(event, this._onDrag, { passive: true });
    if (this._view) this._resizes.observe(this._view);
  };

  /**
   * Checks which rows have to be rendered, at most once per frame. This check measures the rows, so it runs just before the
   * browser draws the frame. At this time, the browser has to calculate the layout anyway.
   */
  _scheduleUpdate = () => {
    this._frame ||= requestAnimationFrame(this._updateRange);
  };

  _updateRange = () => {
    this._frame = 0;
    const view = this._rectOf(this._view);
    const rows = this._rowElements().map((row) => this._rectOf(row));
    const [head] = rows;
    const tail = rows[rows.length - 1];
    // While another screen covers the list, the height of the list is 0, and no rows need to be rendered.
    if (this._isDrawing || !head || !tail || !view.height) return;
    this._checkEndReached((tail.bottom - view.bottom) / view.height);

    const { first, end } = this.state;
    const next = this._nextRange(view, head, tail);
    if (next.first === first && next.end === end) return;
    rows.forEach(({ height }, index) => this._heights.set(this._keyAt(first + index), height));
    this._isDrawing = true;
    startTransition(() =>
      this.setState(next, () => {
        this._isDrawing = false;
        // The member may have scrolled while React was rendering. So check the rows again. The check in `componentDidUpdate`
        // isn't enough, because React doesn't call that method if nothing has changed.
        this._scheduleUpdate();
      }),
    );
  };

  _rowElements = (): Element[] => Array.from(this._content.current?.children ?? []).slice(1, -1);

  _rectOf(element: Element | null): Rect {
    const rect = element?.getBoundingClientRect() ?? new DOMRect();
    return this.props.inverted ? mirrored(rect) : rect;
  }

  _checkEndReached(distance: number) {
    const { data = [], onEndReached, onEndReachedThreshold } = this.props;
    const isNear = this.state.end === data.length && distance < onEndReachedThreshold;
    const isNew = isNear && this._endReachedLength !== data.length;
    this._endReachedLength = isNear ? data.length : 0;
    if (isNew) onEndReached();
  }

  _nextRange(view: Rect, head: Rect, tail: Rect): RowRange {
    let { first, end } = this.state;
    const count = this.props.data?.length ?? 0;
    const content = this._rectOf(this._content.current);
    const isAboveRows = first > 0 && content.top > view.top;
    if (isAboveRows || head.top > view.bottom || (tail.bottom < view.top && tail.bottom < content.bottom)) {
      return this._rangeAt(view.top - content.top, view.height);
    }
    const renderLimit = RENDER_DISTANCE * view.height;
    const removeLimit = REMOVE_DISTANCE * view.height;
    if (end < count && tail.bottom < view.bottom + renderLimit) end += 1;
    else if (first > 0 && head.top > view.top - renderLimit) first -= 1;
    if (head.bottom < view.top - removeLimit) first += 1;
    else if (tail.top > view.bottom + removeLimit) end -= 1;
    return { first, end };
  }

  /**
   * Returns the rows that have to be rendered at this scroll position. Only used if the member has scrolled past all rendered
   * rows, for example by dragging the scroll bar.
   */
  _rangeAt(top: number, height: number): RowRange {
    const count = this.props.data?.length ?? 0;
    let first = 0;
    let end = 0;
    for (let bottom = 0; end < count && bottom < top + height; end += 1) {
      const rowHeight = this._heights.get(this._keyAt(end));
      if (rowHeight === undefined) return { first, end: end + 1 };
      if (bottom <= top) first = end;
      bottom += rowHeight;
    }
    return { first, end };
  }

  _keyAt(index: number): string {
    const row = this.props.data?.[index];
    return row === undefined ? '' : this.props.keyExtractor(row);
  }

  _heightOf(from: number, end: number): number {
    let height = 0;
    for (let index = from; index < end; index += 1) height += this._heights.get(this._keyAt(index)) ?? 0;
    return height;
  }

  render() {
    const {
      data = [],
      renderItem,
      keyExtractor,
      ListHeaderComponent,
      ListEmptyComponent,
      ListFooterComponent,
      inverted,
      style,
      contentContainerStyle,
      ...view
    } = this.props;
    const { first, end } = this.state;
    const direction = inverted ? UPWARDS : undefined;
    const upwards: CSSProperties | undefined = inverted ? { display: 'flex', ...UPWARDS } : undefined;
    return (
      <ScrollView
        {...view}
        ref={this._setView}
        style={[style, direction]}
        contentContainerStyle={[contentContainerStyle, direction]}
      >
        {ListHeaderComponent}
        {data.length ? (
          <div ref={this._content} style={upwards}>
            {/* An empty element, not a padding: while a padding changes, browsers don't keep the visible rows in place. */}
            <div style={{ height: this._heightOf(0, first) }} />
            {data.slice(first, end).map((item, index) => (
              <div key={keyExtractor(item)} style={ROW}>
                {renderItem({ item, index: first + index })}
              </div>
            ))}
            <div style={{ height: this._heightOf(end, data.length) }} />
          </div>
        ) : (
          ListEmptyComponent
        )}
        {ListFooterComponent}
      </ScrollView>
    );
  }
}
