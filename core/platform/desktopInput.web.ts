import { CLEAR_BLUE } from '@/core/util/colors';
import { windowWidth } from '@/core/util/window';

import { BrowserDrag, scrollsSideways } from './browserDrag';

/**
 * Inside what has the focus, where no edge cuts it off, and over its pictures. Text fields show the focus by their frames,
 * and texts keep the browser's own ring.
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

/** A finger that goes to the right, as on a slider or at the beginning of a row, doesn't mean "Back". */
const NO_SWIPE_BACK = 'html { overscroll-behavior-x: none; }';

/** How long a row that was thrown goes on, in ms at the speed that it had. */
const MOMENTUM_MS = 200;

function rowAround(touched: Element): HTMLElement | undefined {
  for (let element: Element | null = touched; element; element = element.parentElement) {
    if (element instanceof HTMLElement && scrollsSideways(element)) return element;
  }
  return undefined;
}

/** Where a row comes to rest: one with pages has an item in front then. */
function snapPosition(row: HTMLElement, goal: number, snaps: boolean): number {
  if (!snaps) return goal;
  const inset = parseFloat(getComputedStyle(row).scrollPaddingLeft) || 0;
  const places = Array.from(row.firstElementChild?.children ?? [], (item) => (item instanceof HTMLElement ? item.offsetLeft - inset : 0));
  return places.reduce((best, place) => (Math.abs(place - goal) < Math.abs(best - goal) ? place : best), 0);
}

/** Rows that scroll sideways follow a dragged mouse, which has no other way to move them. */
function dragRows(): void {
  let held: { row: HTMLElement; from: number; snaps: boolean } | undefined;
  const drag = new BrowserDrag({
    isForMouse: true,
    canStart: (element) => !element.matches('input, textarea, [role="slider"]'),
    shouldCapture: ({ x, y }, touched) => {
      const row = Math.abs(x) > Math.abs(y) ? rowAround(touched) : undefined;
      if (!row) return false;
      held = { row, from: row.scrollLeft, snaps: getComputedStyle(row).scrollSnapType !== 'none' };
      // It would go back to an item at every step.
      row.style.scrollSnapType = 'none';
      return true;
    },
    onMove: ({ x }) => {
      if (held) held.row.scrollLeft = held.from - x;
    },
    onEnd: (_way, speed) => {
      if (!held) return;
      const { row, snaps } = held;
      held = undefined;
      // Its `scrollTo` is React Native's.
      row.scroll({ left: snapPosition(row, row.scrollLeft - speed.x * MOMENTUM_MS, snaps), behavior: 'smooth' });
      // It is on its way to an item by now.
      row.style.scrollSnapType = '';
    },
  });
  drag.watch(document.body);
}

/** What scrolls in front: pages and dialogs reach over the middle of the window, sheets stand below it. */
function focusedPage(): Element | undefined {
  for (const height of [0.5, 0.75]) {
    let element = document.elementFromPoint(window.innerWidth / 2, window.innerHeight * height);
    // Nothing scrolls behind a video that fills the screen.
    for (; element && element !== document.fullscreenElement; element = element.parentElement) {
      const isHigher = element.scrollHeight > element.clientHeight && !element.matches('textarea');
      if (isHigher && /auto|scroll/.test(getComputedStyle(element).overflowY)) return element;
    }
  }
  return undefined;
}

/** The wheel also turns beside the app's column, which is most of a wide window. */
function scrollFromBeside({ clientX, ctrlKey, deltaY }: WheelEvent): void {
  const isBeside = Math.abs(clientX - window.innerWidth / 2) > windowWidth / 2;
  const page = isBeside && !ctrlKey ? focusedPage() : undefined;
  if (page) page.scrollTop += deltaY;
}

/** In heights of the page. */
const PAGE_KEYS: Readonly<Record<string, number>> = { PageDown: 0.9, PageUp: -0.9, End: 1e5, Home: -1e5 };

/** Browsers scroll only what was pressed last, and that is often a tab or nothing at all. */
function turnPage(event: KeyboardEvent): void {
  const { key, repeat, target } = event;
  const way = PAGE_KEYS[key];
  if (!way || event.defaultPrevented || event.altKey || event.ctrlKey || event.metaKey || event.shiftKey) return;
  const page = target instanceof Element && !target.matches('input, textarea') ? focusedPage() : undefined;
  if (!page) return;
  event.preventDefault();
  page.scrollBy({ top: way * page.clientHeight, behavior: repeat ? 'instant' : 'smooth' });
}

/** The column keeps the width that it began with: in a window that has become narrower, as a turned phone's, all gets smaller. */
function fitColumn(): void {
  const { clientWidth, style } = document.documentElement;
  // Phones' widths are seldom whole, and rounded in several ways.
  style.zoom = clientWidth < windowWidth - 1 ? `${clientWidth / windowWidth}` : '';
}

/** What the bundler's page leaves out of its viewport tag. */
function fitPhones(): void {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name="viewport"]');
  const isIPhone = CSS.supports('-webkit-touch-callout', 'none');
  // iPhones would enlarge the page at each field with small text, and leave it so; fingers can enlarge it all the same.
  // Android's keyboard would lie over the lower edge.
  if (viewport) viewport.content += isIPhone ? ', maximum-scale=1' : ', interactive-widget=resizes-content';
}

/** Browsers are content when a part of it is in sight. */
function scrollIntoView({ target }: FocusEvent): void {
  if (target instanceof Element && target.matches(':focus-visible')) target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

/** Browsers press only what is their own, and react-native-web doesn't press these. */
const PRESSED_BY: Readonly<Record<string, string>> = {
  Enter: '[role="link"]:not(a)',
  ' ': '[role="tab"], [role="radio"], [role="checkbox"]',
};

function pressWithKeyboard(event: KeyboardEvent): void {
  const { key, repeat, target } = event;
  const pressed = PRESSED_BY[key];
  if (!pressed || !(target instanceof HTMLElement) || !target.matches(pressed)) return;
  // The page would scroll.
  event.preventDefault();
  if (!repeat) target.click();
}

export function setUpDesktopInput(): void {
  const sheet = document.createElement('style');
  sheet.textContent = FOCUS_RING + NO_SWIPE_BACK;
  document.head.append(sheet);
  document.addEventListener('focusin', scrollIntoView);
  // What the link stands in keeps the key to itself.
  document.addEventListener('keydown', pressWithKeyboard, { capture: true });
  document.addEventListener('keydown', turnPage);
  document.addEventListener('wheel', scrollFromBeside, { passive: true });
  window.addEventListener('resize', fitColumn);
  fitPhones();
  dragRows();
}
