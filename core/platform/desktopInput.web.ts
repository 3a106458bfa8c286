import { CLEAR_BLUE } from '@/core/util/colors';
import { windowWidth } from '@/core/util/window';

import { BrowserDrag, scrollsSideways } from './browserDrag';

/**
 * A focus ring for elements that are focused with the keyboard. It's drawn inside the element, so that it isn't cut off, and
 * in front of the element's pictures. Text fields show the focus by their border instead, and texts keep the browser's own
 * ring.
 */
const FOCUS_RING = `
:focus-visible:not(input, textarea, [dir], [tabindex="-1"]) { outline: none; }
:focus-visible:not(input, textarea, [dir], [tabindex="-1"])::after {
  content: "";
  position: absolute;
  inset: 0;
  z-index: 1;
  border: 2px solid ${CLEAR_BLUE};
  border-radius: inherit;
  box-shadow: inset 0 0 0 1px rgba(255, 255, 255, .7);
  pointer-events: none;
}`;

/** Prevents browsers from going back when a finger moves to the right, for example on a slider or a horizontal list. */
const NO_SWIPE_BACK = 'html { overscroll-behavior-x: none; }';

/** A horizontal row keeps scrolling after a drag. The distance is the row's last speed multiplied by this time. */
const MOMENTUM_MS = 200;

function rowAround(touched: Element): HTMLElement | undefined {
  for (let element: Element | null = touched; element; element = element.parentElement) {
    if (element instanceof HTMLElement && scrollsSideways(element)) return element;
  }
  return undefined;
}

/**
 * Returns the scroll position at which a row stops after a drag. `goal` is the position that the row would reach with its
 * last speed. If `snaps` is true, the row stops at the start of the item that is nearest to `goal`.
 */
function snapPosition(row: HTMLElement, goal: number, snaps: boolean): number {
  if (!snaps) return goal;
  const inset = parseFloat(getComputedStyle(row).scrollPaddingLeft) || 0;
  const positions = Array.from(row.firstElementChild?.children ?? [], (item) =>
    item instanceof HTMLElement ? item.offsetLeft - inset : 0,
  );
  return positions.reduce((best, position) => (Math.abs(position - goal) < Math.abs(best - goal) ? position : best), 0);
}

/** Lets members drag horizontal rows with the mouse, because a mouse wheel only scrolls vertically. */
function dragRows(): void {
  let dragged: { row: HTMLElement; from: number; snaps: boolean } | undefined;
  const drag = new BrowserDrag({
    isMouseOnly: true,
    canStart: (element) => !element.matches('input, textarea, [role="slider"]'),
    shouldCapture: ({ x, y }, touched) => {
      const row = Math.abs(x) > Math.abs(y) ? rowAround(touched) : undefined;
      if (!row) return false;
      dragged = { row, from: row.scrollLeft, snaps: getComputedStyle(row).scrollSnapType !== 'none' };
      // Turn snapping off during the drag, because it would move the row back to an item after each movement.
      row.style.scrollSnapType = 'none';
      return true;
    },
    onMove: ({ x }) => {
      if (dragged) dragged.row.scrollLeft = dragged.from - x;
    },
    onEnd: (_offset, speed) => {
      if (!dragged) return;
      const { row, snaps } = dragged;
      dragged = undefined;
      // Use `scroll`, because React Native for Web replaces the `scrollTo` of its elements.
      row.scroll({ left: snapPosition(row, row.scrollLeft - speed.x * MOMENTUM_MS, snaps), behavior: 'smooth' });
      // The row is already scrolling to an item, so snapping can be turned on again.
      row.style.scrollSnapType = '';
    },
  });
  drag.watch(document.body);
}

/**
 * Returns the scrollable element that is in front. Searches for it in the middle of the window first, and then further down,
 * because a sheet may cover only the lower part of the window.
 */
function frontPage(): Element | undefined {
  for (const height of [0.5, 0.75]) {
    let element = document.elementFromPoint(window.innerWidth / 2, window.innerHeight * height);
    // If a video fills the screen, don't search behind it, because the page behind the video must not scroll.
    for (; element && element !== document.fullscreenElement; element = element.parentElement) {
      const isOverflowing = element.scrollHeight > element.clientHeight && !element.matches('textarea');
      if (isOverflowing && /auto|scroll/.test(getComputedStyle(element).overflowY)) return element;
    }
  }
  return undefined;
}

/**
 * Lets the mouse wheel scroll the page even if the pointer is outside the app's column. In a wide window, most of the space
 * is outside.
 */
function scrollFromOutside({ clientX, ctrlKey, deltaY }: WheelEvent): void {
  const isOutside = Math.abs(clientX - window.innerWidth / 2) > windowWidth / 2;
  const page = isOutside && !ctrlKey ? frontPage() : undefined;
  if (page) page.scrollTop += deltaY;
}

/** Scroll distance for each key, as a multiple of the page's visible height. */
const PAGE_KEYS: Readonly<Record<string, number>> = { PageDown: 0.9, PageUp: -0.9, End: 1e5, Home: -1e5 };

/**
 * Scrolls the page with the keyboard. Browsers only scroll the element that was clicked last, which is often a tab or
 * nothing at all.
 */
function turnPage(event: KeyboardEvent): void {
  const { key, repeat, target } = event;
  const direction = PAGE_KEYS[key];
  if (!direction || event.defaultPrevented || event.altKey || event.ctrlKey || event.metaKey || event.shiftKey) return;
  const page = target instanceof Element && !target.matches('input, textarea') ? frontPage() : undefined;
  if (!page) return;
  event.preventDefault();
  page.scrollBy({ top: direction * page.clientHeight, behavior: repeat ? 'instant' : 'smooth' });
}

/**
 * Scales the app down if the window has become narrower than the app's column, for example because the phone was turned. The
 * column itself keeps its initial width.
 */
function fitColumn(): void {
  const { clientWidth, style } = document.documentElement;
  // The widths of phones are often fractions and are rounded in different ways, so ignore a difference of one pixel.
  style.zoom = clientWidth < windowWidth - 1 ? `${clientWidth / windowWidth}` : '';
}

/** Adds settings to the viewport tag that are missing in the bundler's HTML page. */
function fitPhones(): void {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]');
  const isIPhone = CSS.supports('-webkit-touch-callout', 'none');
  // When a member taps a text field with small text, iPhones zoom in and stay zoomed. `maximum-scale` prevents this, but
  // members can still zoom with two fingers. On Android, `interactive-widget` keeps the keyboard from covering the lower part
  // of the page.
  if (viewport) viewport.content += isIPhone ? ', maximum-scale=1' : ', interactive-widget=resizes-content';
}

/** Scrolls until the focused element is completely visible. Browsers stop as soon as a part of it is visible. */
function scrollIntoView({ target }: FocusEvent): void {
  if (target instanceof Element && target.matches(':focus-visible'))
    target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

/** For each key, the elements that it presses while they are focused. Neither browsers nor React Native for Web do this. */
const PRESSED_BY: Readonly<Record<string, string>> = {
  Enter: '[role="link"]:not(a)',
  ' ': '[role="tab"], [role="radio"], [role="checkbox"]',
};

function pressWithKeyboard(event: KeyboardEvent): void {
  const { key, repeat, target } = event;
  const pressed = PRESSED_BY[key];
  if (!pressed || !(target instanceof HTMLElement) || !target.matches(pressed)) return;
  // Without this, the space bar would also scroll the page.
  event.preventDefault();
  if (!repeat) target.click();
}

export function setUpDesktopInput(): void {
  const sheet = document.createElement('style');
  sheet.textContent = FOCUS_RING + NO_SWIPE_BACK;
  document.head.append(sheet);
  document.addEventListener('focusin', scrollIntoView);
  // Listen in the capture phase, because the elements around a link may stop the event.
  document.addEventListener('keydown', pressWithKeyboard, { capture: true });
  document.addEventListener('keydown', turnPage);
  document.addEventListener('wheel', scrollFromOutside, { passive: true });
  window.addEventListener('resize', fitColumn);
  fitPhones();
  dragRows();
}
