interface Point {
  x: number;
  y: number;
}

interface Handlers {
  /** Fingers need no help there. */
  isForMouse?: boolean;
  /** Whether what was touched may be dragged, asked for it and everything it stands in. */
  canStart: (element: Element) => boolean;
  /** Whether a way that began on this element is such a drag; any other way belongs to somebody else. */
  shouldCapture: (offset: Point, touched: Element) => boolean;
  /** How far the pointer has come since it went down. */
  onMove: (offset: Point) => void;
  /** The speed is in units a millisecond; a drag that the browser took away has none, and ends where it began. */
  onEnd: (offset: Point, speed: Point) => void;
}

const MIN_DRAG_PX = 8;
/** A finger that has rested so long before letting go has no speed. */
const RELEASE_PAUSE_MS = 80;
const NOWHERE = { x: 0, y: 0 };

const between = (from: Point, to: Point): Point => ({ x: to.x - from.x, y: to.y - from.y });

/** What moves to the side by itself. */
export const scrollsSideways = (element: Element): boolean =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX);

/** Drags with a finger or the mouse that a browser would otherwise take for scrolling or marking text. */
export class BrowserDrag {
  _handlers: Handlers;
  _frame: HTMLElement | null = null;
  /** Where the pointer went down. */
  _start: (Point & { on: Element }) | null = null;
  _last: Point & { at: number } = { ...NOWHERE, at: 0 };
  _speed: Point = NOWHERE;
  _isDragging = false;

  constructor(handlers: Handlers) {
    this._handlers = handlers;
  }

  /** For the `ref` of the view that is dragged. */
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
    if (this._handlers.isForMouse) return;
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
      const offset = between(this._start, point);
      if (Math.max(Math.abs(offset.x), Math.abs(offset.y)) < MIN_DRAG_PX) return;
      if (!this._handlers.shouldCapture(offset, this._start.on)) {
        this._start = null;
        return;
      }
      this._isDragging = true;
      this._last = { ...point, at: event.timeStamp };
      this._speed = NOWHERE;
    }
    if (event.cancelable) event.preventDefault();
    // The mouse would mark the text that it is drawn over. A caret stays: taking it away scrolls its field into sight.
    const marked = window.getSelection();
    if (marked && !marked.isCollapsed) marked.removeAllRanges();
    const time = event.timeStamp - this._last.at;
    if (time > 0) {
      this._speed = { x: (point.x - this._last.x) / time, y: (point.y - this._last.y) / time };
      this._last = { ...point, at: event.timeStamp };
    }
    this._handlers.onMove(between(this._start, point));
  }

  _onTouchStart = (event: TouchEvent) => {
    const touch = event.touches[0];
    if (touch && event.touches.length === 1) this._begin(event.target, { x: touch.clientX, y: touch.clientY });
  };

  _onTouchMove = (event: TouchEvent) => {
    const touch = event.touches[0];
    // Two fingers enlarge the page.
    if (event.touches.length > 1) this._onCancel();
    else if (touch) this._move({ x: touch.clientX, y: touch.clientY }, event);
  };

  _onMouseDown = (event: MouseEvent) => {
    if (event.button !== 0) return;
    // A mouse marks what can be copied on phones.
    if (event.target instanceof Element && event.target.closest('[data-selectable]')) return;
    this._begin(event.target, { x: event.clientX, y: event.clientY });
    window.addEventListener('mousemove', this._onMouseMove);
    window.addEventListener('mouseup', this._onMouseUp);
  };

  _onMouseMove = (event: MouseEvent) => this._move({ x: event.clientX, y: event.clientY }, event);

  _onMouseUp = (event: MouseEvent) => {
    this._stopMouse();
    if (this._isDragging) {
      // Letting go after a drag is no press on what lies beneath the pointer.
      const swallow = (click: Event) => click.stopPropagation();
      window.addEventListener('click', swallow, { capture: true, once: true });
      setTimeout(() => window.removeEventListener('click', swallow, { capture: true }), 0);
    }
    this._onEnd(event);
  };

  _onEnd = (event: Event) => {
    const { _start: start, _last: last } = this;
    const speed = event.timeStamp - last.at < RELEASE_PAUSE_MS ? this._speed : NOWHERE;
    this._finish(start ? between(start, last) : NOWHERE, speed);
  };

  _onCancel = () => this._finish(NOWHERE, NOWHERE);

  _finish(offset: Point, speed: Point) {
    const wasDragging = this._isDragging;
    this._start = null;
    this._isDragging = false;
    if (wasDragging) this._handlers.onEnd(offset, speed);
  }
}
