import { CLEAR_BLUE } from '@/core/util/colors';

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

/** How long a row that was thrown goes on, in ms at the speed that it had. */
const THROWN = 200;

function rowAround(touched: Element): HTMLElement | undefined {
  for (let element: Element | null = touched; element; element = element.parentElement) {
    if (element instanceof HTMLElement && scrollsSideways(element)) return element;
  }
  return undefined;
}

/** Where a row comes to rest: one with pages has an item in front then. */
function restOf(row: HTMLElement, goal: number, snaps: boolean): number {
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
    mayBegin: (element) => !element.matches('input, textarea, [role="slider"]'),
    isOwn: ({ x, y }, touched) => {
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
      row.scroll({ left: restOf(row, row.scrollLeft - speed.x * THROWN, snaps), behavior: 'smooth' });
      // It is on its way to an item by now.
      row.style.scrollSnapType = '';
    },
  });
  drag.watch(document.body);
}

/** Browsers are content when a part of it is in sight. */
function showWhole({ target }: FocusEvent): void {
  if (target instanceof Element && target.matches(':focus-visible')) target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

/** Browsers press only their own buttons and links by "Enter". */
function pressLink({ key, repeat, target }: KeyboardEvent): void {
  if (key === 'Enter' && !repeat && target instanceof HTMLElement && target.matches('[role="link"]:not(a)')) target.click();
}

export function followMouseAndKeys(): void {
  const sheet = document.createElement('style');
  sheet.textContent = FOCUS_RING;
  document.head.append(sheet);
  document.addEventListener('focusin', showWhole);
  // What the link stands in keeps the key to itself.
  document.addEventListener('keydown', pressLink, { capture: true });
  dragRows();
}
