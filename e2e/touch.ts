import type { Page } from '@playwright/test';

/** What a status bar and Android's three buttons take of the screen. */
const INSETS = { top: 24, bottom: 48, left: 0, right: 0 };

/** Has the page stand on such a phone, from its next opening on. */
export async function standUnderBars(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setSafeAreaInsetsOverride', { insets: INSETS });
}

/** Names what can be pressed under the bars. Room to touch round something drawn beside them doesn't count. */
export const pressedUnderBars = (page: Page): Promise<string[]> =>
  page.evaluate(({ top, bottom }) => {
    const found = new Set<string>();
    const look = (x: number, y: number) => {
      const target = document.elementFromPoint(x, y)?.closest('button, a, input, textarea, [role=button], [role=tab], [tabindex="0"]');
      const box = target?.getBoundingClientRect();
      if (target && box && y >= box.top && y <= box.bottom) found.add(target.getAttribute('aria-label') ?? target.textContent);
    };
    for (let x = 4; x < window.innerWidth; x += 8) {
      for (let y = 2; y < top; y += 5) look(x, y);
      for (let y = window.innerHeight - bottom + 2; y < window.innerHeight; y += 5) look(x, y);
    }
    return [...found];
  }, INSETS);

/** Names what doesn't get the taps that fall into it, because the room to touch of a neighbour reaches over it. */
export const tapsOfNeighbours = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const targets = 'button, a, [role=button], [role=tab]';
    const parts = [0.05, 0.5, 0.95];
    // Boxes end between pixels, what a tap hits ends with one.
    const isIn = ({ left, right, top, bottom }: DOMRect, x: number, y: number) =>
      x > left - 1 && x < right + 1 && y > top - 1 && y < bottom + 1;
    return Array.from(document.querySelectorAll(targets)).flatMap((target) => {
      const box = target.getBoundingClientRect();
      const points = parts.flatMap((across) => parts.map((down) => [box.left + across * box.width, box.top + down * box.height] as const));
      const isTaken = points.some(([x, y]) => {
        const hit = document.elementFromPoint(x, y)?.closest(targets);
        return hit && !hit.contains(target) && !target.contains(hit) && !isIn(hit.getBoundingClientRect(), x, y);
      });
      return isTaken ? [target.getAttribute('aria-label') ?? target.textContent] : [];
    });
  });
