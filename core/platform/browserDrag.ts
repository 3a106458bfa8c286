interface Point {
  x: number;
  y: number;
}

interface Handlers {
  /** Ignores drags with a finger. Set this if browsers already handle them, for example as scrolling. */
  isMouseOnly?: boolean;
  /** Returns false if no drag may start on this element. Called for the touched element and each of its parents. */
  canStart: (element: Element) => boolean;
  /**
   * Called when the pointer has moved far enough for a drag. If it returns false, this drag is ignored, so that the
   * browser can scroll, for example.
   */
  shouldCapture: (offset: Point, touched: Element) => boolean;
  /** `offset` is the distance from the point where the pointer went down. */
  onMove: (offset: Point) => void;
  /** `speed` is in pixels per millisecond. If the drag was cancelled, `offset` and `speed` are both `{ x: 0, y: 0 }`. */
  onEnd: (offset: Point, speed: Point) => void;
}

const MIN_DRAG_PX = 8;
/** If the pointer doesn't move for this long before it's released, the drag ends with a speed of 0. */
const RELEASE_PAUSE_MS = 80;
const ORIGIN = { x: 0, y: 0 };

const difference = (from: Point, to: Point): Point => ({ x: to.x - from.x, y: to.y - from.y });

export const scrollsSideways = (element: Element): boolean =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX);

/** Handles drags with a finger or the mouse that a browser would otherwise treat as scrolling or as selecting text. */
export class BrowserDrag {
  _handlers: Handlers;
  _frame: HTMLElement | null = null;
  /** The position and the element where the pointer went down. */
  _start: (Point & { on: Element }) | null = null;
  _last: Point & { at: number } = { ...ORIGIN, at: 0 };
  _speed: Point = ORIGIN;
  _isDragging = false;

  constructor(handlers: Handlers) {
    this._handlers = handlers;
  }

  /** Pass this as `ref` to the view that can be dragged. */
  watch = (node: unknown) => {
    const frame = node instanceof HTMLElement ? node : null;
    if (frame === this._frame) return;
    this._frame?.removeEventListener('touchstart', this._onTouchStart);
    this._frame?.removeEventListener('touchmove', this._onTouchMove);
    this._frame?.removeEventListener('touchend', this._onEnd);
    this._frame?.removeEventListener('touchcancel', this._onCancel);
    this._frame?.removeEventListener('mousedown', this._onMouseDown);
    this._stopMouse();
    this._frame = frame;
    frame?.addEventListener('mousedown', this._onMouseDown);
    if (this._handlers.isMouseOnly) return;
    frame?.addEventListener('touchstart', this._onTouchStart, { passive: true });
    frame?.addEventListener('touchmove', this._onTouchMove, { passive: false });
    frame?.addEventListener('touchend', this._onEnd);
    frame?.addEventListener('touchcancel', this._onCancel);
  };

  _stopMouse() {
    window.removeEventListener('mousemove', this._onMouseMove);
    window.removeEventListener('mouseup', this._onMouseUp);
  }

  _begin(target: EventTarget | null, point: Point) {
    this._start = null;
    if (!(target instanceof Element)) return;
    for (let node: Element | null = target; node && node !== this._frame; node = node.parentElement) {
      if (!this._handlers.canStart(node)) return;
    }
    this._start = { ...point, on: target };
  }

  _move(point: Point, event: Event) {
    if (!this._start) return;
    if (!this._isDragging) {
      const offset = difference(this._start, point);
      if (Math.max(Math.abs(offset.x), Math.abs(offset.y)) < MIN_DRAG_PX) return;
      if (!this._handlers.shouldCapture(offset, this._start.on)) {
        this._start = null;
        return;
      }
      this._isDragging = true;
      this._last = { ...point, at: event.timeStamp };
      this._speed = ORIGIN;
    }
    if (event.cancelable) event.preventDefault();
    // Browsers select text while the mouse is dragged, so undo this selection. But keep a selection without any text. It is
    // the cursor of a text field, and removing the cursor would scroll the page to this field.
    const marked = window.getSelection();
    if (marked && !marked.isCollapsed) marked.removeAllRanges();
    const time = event.timeStamp - this._last.at;
    if (time > 0) {
      this._speed = { x: (point.x - this._last.x) / time, y: (point.y - this._last.y) / time };
      this._last = { ...point, at: event.timeStamp };
    }
    this._handlers.onMove(difference(this._start, point));
  }

  _onTouchStart = (event: TouchEvent) => {
    const touch = event.touches[0];
    if (touch && event.touches.length === 1) this._begin(event.target, { x: touch.clientX, y: touch.clientY });
  };

  _onTouchMove = (event: TouchEvent) => {
    const touch = event.touches[0];
    // Two fingers zoom the page, so this isn't a drag any more.
    if (event.touches.length > 1) this._onCancel();
    else if (touch) this._move({ x: touch.clientX, y: touch.clientY }, event);
  };

  _onMouseDown = (event: MouseEvent) => {
    if (event.button !== 0) return;
    // Don't start a drag on a text with `data-selectable`, so that the member can select and copy this text.
    if (event.target instanceof Element && event.target.closest('[data-selectable]')) return;
    this._begin(event.target, { x: event.clientX, y: event.clientY });
    window.addEventListener('mousemove', this._onMouseMove);
    window.addEventListener('mouseup', this._onMouseUp);
  };

  _onMouseMove = (event: MouseEvent) => this._move({ x: event.clientX, y: event.clientY }, event);

  _onMouseUp = (event: MouseEvent) => {
    this._stopMouse();
    if (this._isDragging) {
      // When the mouse is released after a drag, browsers also send a click. Stop it, so that the element below the pointer
      // isn't pressed.
      const stopClick = (click: Event) => click.stopPropagation();
      window.addEventListener('click', stopClick, { capture: true, once: true });
      setTimeout(() => window.removeEventListener('click', stopClick, { capture: true }), 0);
    }
    this._onEnd(event);
  };

  _onEnd = (event: Event) => {
    const { _start: start, _last: last } = this;
    const speed = event.timeStamp - last.at < RELEASE_PAUSE_MS ? this._speed : ORIGIN;
    this._finish(start ? difference(start, last) : ORIGIN, speed);
  };

  _onCancel = () => this._finish(ORIGIN, ORIGIN);

  _finish(offset: Point, speed: Point) {
    const wasDragging = this._isDragging;
    this._start = null;
    this._isDragging = false;
    if (wasDragging) this._handlers.onEnd(offset, speed);
  }
}
