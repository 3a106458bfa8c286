import type { Locator } from '@playwright/test';

/** Remembers the rows that a list shows now, by how their names begin. What it gives names those that were drawn again since. */
export async function trackRerenders(list: Locator, prefix: string): Promise<() => Promise<(string | null)[]>> {
  const rendered = await list.evaluateHandle((element, start) => {
    // React leaves on every element what it was last drawn from.
    const lastDrawn = (row: Element) => Object.entries(row).find(([name]) => name.startsWith('__reactProps'))?.[1] as unknown;
    const rows = Array.from(element.querySelectorAll(`[data-testid^="${start}"]`), (row) => ({ row, from: lastDrawn(row) }));
    return () => rows.filter(({ row, from }) => row.isConnected && lastDrawn(row) !== from).map(({ row }) => row.getAttribute('data-testid'));
  }, prefix);
  return () => rendered.evaluate((redrawn) => redrawn());
}
