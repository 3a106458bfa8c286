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
  /** Shows the first row at the bottom, as in a chat. */
  inverted?: boolean | null;
}

interface State {
  /** Number of rendered rows, from the first one. */
  count: number;
}

const INITIAL_ROWS = 5;
/** Rows are rendered when they are closer than this to the visible part of the list. 1 is the height of this part. */
const RENDER_DISTANCE = 1.5;

const DRAGS = ['wheel', 'touchmove'] as const;

/**
 * The style of an inverted list. With this style, browsers measure the scroll position from the bottom. So the visible rows
 * don't move when rows are added at the top.
 */
const UPWARDS = { display: 'flex', flexDirection: 'column-reverse' } as const;

const ROW: CSSProperties = { display: 'flex', flexDirection: 'column', contain: 'layout style' };

/**
 * The list for browsers. React renders the rows one by one in a transition, so that even fast scrolling stays smooth. Unlike
 * `FlatList`, this list doesn't estimate the heights of rows, and keeps all rows that it has rendered.
 */
export class VerticalList<R> extends PureComponent<Props<R>, State> {
  static getDerivedStateFromProps<R>({ data = [] }: Props<R>, { count }: State): State {
    return { count: Math.max(INITIAL_ROWS, Math.min(count, data.length)) };
  }

  state: State = { count: INITIAL_ROWS };

  _rows = createRef<HTMLDivElement>();
  _view: HTMLElement | null = null;
  _resizes = new ResizeObserver(() => this._scheduleUpdate());
  _frame = 0;
  _isRendering = false;
  /**
   * The number of rows when `onEndReached` was last called. While the member stays near the end, `onEndReached` is only called
   * again after rows were added or removed. 0 while the member is far from the end.
   */
  _endReachedLength = 0;

  componentDidUpdate() {
    this._scheduleUpdate();
  }

  componentWillUnmount() {
    cancelAnimationFrame(this._frame);
  }

  // Use the element's method `scroll`, not `scrollTo`. React Native Web has replaced `scrollTo` with a method that expects other
  // parameters.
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
   * Checks whether the next row has to be rendered, at most once per frame. This check measures the rows, so it runs just before
   * the browser draws the frame. At this time, the browser has to calculate the layout anyway.
   */
  _scheduleUpdate = () => {
    this._frame ||= requestAnimationFrame(this._update);
  };

  _update = () => {
    this._frame = 0;
    const { data = [], onEndReached, onEndReachedThreshold } = this.props;
    const view = this._view?.getBoundingClientRect();
    const rows = this._rows.current?.getBoundingClientRect();
    // While another screen covers the list, the height of the list is 0, and no rows need to be rendered.
    if (this._isRendering || !rows || !view?.height) return;
    const distance = (this.props.inverted ? view.top - rows.top : rows.bottom - view.bottom) / view.height;
    const isComplete = this.state.count >= data.length;
    const isNearEnd = isComplete && distance < onEndReachedThreshold;
    const isNew = isNearEnd && this._endReachedLength !== data.length;
    this._endReachedLength = isNearEnd ? data.length : 0;
    if (isNew) onEndReached();
    if (!isComplete && distance < RENDER_DISTANCE) this._renderNext();
  };

  _renderNext() {
    this._isRendering = true;
    startTransition(() =>
      this.setState(
        ({ count }) => ({ count: count + 1 }),
        () => {
          this._isRendering = false;
          // The member may have scrolled while React was rendering. `_update` has ignored this.
          this._scheduleUpdate();
        },
      ),
    );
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
    const direction = inverted ? UPWARDS : undefined;
    return (
      <ScrollView
        {...view}
        ref={this._setView}
        style={[style, direction]}
        contentContainerStyle={[contentContainerStyle, direction]}
      >
        {ListHeaderComponent}
        {data.length ? (
          <div ref={this._rows} style={direction}>
            {data.slice(0, this.state.count).map((item, index) => (
              <div key={keyExtractor(item)} style={ROW}>
                {renderItem({ item, index })}
              </div>
            ))}
          </div>
        ) : (
          ListEmptyComponent
        )}
        {ListFooterComponent}
      </ScrollView>
    );
  }
}
