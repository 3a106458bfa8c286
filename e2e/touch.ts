import type { Page } from '@playwright/test';

type Point = readonly [x: number, y: number];

/**
 * Moves a finger from one point to another and lifts it. The `resting` fingers touch the screen at the same time, but don't
 * move.
 */
export async function swipe(page: Page, from: Point, to: Point, ...resting: readonly Point[]) {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...fingers: readonly Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: fingers.map(([x, y]) => ({ x, y })) });
  const steps = 6;
  await touch('touchStart', from);
  if (resting.length) await touch('touchStart', from, ...resting);
  for (let step = 1; step <= steps; step += 1) {
    const part = step / steps;
    await touch('touchMove', [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part], ...resting);
  }
  await touch('touchEnd');
}

/**
 * Heights of the system bars in pixels: on an iPhone with a notch, and on an Android phone with three navigation buttons.
 */
const BARS = { none: { top: 0, bottom: 0 }, notch: { top: 59, bottom: 34 }, buttons: { top: 24, bottom: 48 } };

type Phone = keyof typeof BARS;
export const PHONES = ['notch', 'buttons'] as const;

/** Simulates a phone's system bars: the page behaves as if they covered its top and bottom. `none` removes the bars. */
export async function simulateSystemBars(page: Page, phone: Phone = 'buttons'): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { ...BARS[phone], left: 0, right: 0 } });
}

/**
 * Returns the names of buttons, links and text fields that are partly or completely behind a system bar. Leaves out those
 * that become visible when the member scrolls. The bar may cover the invisible touch area around a button.
 */
export const targetsUnderBars = (page: Page, phone: Phone = 'buttons'): Promise<string[]> =>
  page.evaluate(({ top, bottom }) => {
    const found = new Set<string>();
    const edge = window.innerHeight - bottom;
    const endOfText = (target: Element) => {
      const texts = document.createTreeWalker(target, NodeFilter.SHOW_TEXT);
      const range = document.createRange();
      let end = 0;
      while (texts.nextNode()) {
        range.selectNodeContents(texts.currentNode);
        end = Math.max(end, range.getBoundingClientRect().bottom);
      }
      return end;
    };
    const check = (x: number, y: number) => {
      const target = document
        .elementFromPoint(x, y)
        ?.closest('button, a, input, textarea, [role=button], [role=tab], [tabindex="0"]');
      const box = target?.getBoundingClientRect();
      if (!target || !box || y < box.top || y > box.bottom) return;
      let [above, below] = [0, 0];
      for (let frame = target.parentElement; frame; frame = frame.parentElement) {
        if (!/auto|scroll/.test(getComputedStyle(frame).overflowY)) continue;
        above += frame.scrollTop;
        below += frame.scrollHeight - frame.clientHeight - frame.scrollTop;
      }
      // A button that fills the bottom of the screen may reach the window's edge, but its text must end above the system
      // bar.
      const end = box.bottom < window.innerHeight || !target.textContent ? box.bottom : endOfText(target);
      const isClear = y < top ? box.top + above >= top - 1 : end - below <= edge + 1;
      if (!isClear) found.add(target.getAttribute('aria-label') ?? target.textContent);
    };
    for (let x = 4; x < window.innerWidth; x += 8) {
      for (let y = 2; y < top; y += 5) check(x, y);
      for (let y = edge + 2; y < window.innerHeight; y += 5) check(x, y);
    }
    return [...found];
  }, BARS[phone]);

/**
 * Returns the texts of scrolling areas that end where the bottom system bar begins. This is a mistake, because their rows are
 * cut off there, and the space behind the bar stays empty. Scrolling areas should end at the bottom of the window.
 */
export const clippedAtBottomBar = (page: Page, phone: Phone = 'buttons'): Promise<string[]> =>
  page.evaluate(({ bottom }) => {
    const edge = window.innerHeight - bottom;
    return Array.from(document.querySelectorAll('*')).flatMap((frame) => {
      const { bottom: end, left, width } = frame.getBoundingClientRect();
      const isCut = width > 0 && Math.abs(end - edge) < 2 && frame.scrollHeight > frame.clientHeight + 1;
      if (!isCut || !/auto|scroll/.test(getComputedStyle(frame).overflowY)) return [];
      // If the tab bar covers the end of the area, the rows disappear behind the tab bar. That is correct, so return nothing.
      return frame.contains(document.elementFromPoint(left + width / 4, end - 3)) ? [frame.textContent.slice(0, 80)] : [];
    });
  }, BARS[phone]);

/** Returns the names of buttons and links that lose taps, because the touch area of a neighbour covers a part of them. */
export const overlappingTargets = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const targets = 'button, a, [role=button], [role=tab]';
    const parts = [0.05, 0.5, 0.95];
    // The edge of a box can lie between two pixels. So a point also counts as inside if it is up to one pixel outside.
    const isIn = ({ left, right, top, bottom }: DOMRect, x: number, y: number) =>
      x > left - 1 && x < right + 1 && y > top - 1 && y < bottom + 1;
    return Array.from(document.querySelectorAll(targets)).flatMap((target) => {
      const box = target.getBoundingClientRect();
      const points = parts.flatMap((across) =>
        parts.map((down) => [box.left + across * box.width, box.top + down * box.height] as const),
      );
      const isTaken = points.some(([x, y]) => {
        const hit = document.elementFromPoint(x, y)?.closest(targets);
        return hit && !hit.contains(target) && !target.contains(hit) && !isIn(hit.getBoundingClientRect(), x, y);
      });
      return isTaken ? [target.getAttribute('aria-label') ?? target.textContent] : [];
    });
  });
