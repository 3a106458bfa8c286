import type { Locator } from '@playwright/test';

/**
 * Remembers the rendered rows whose test id starts with `prefix`. Returns a function that lists the test ids of the rows that
 * have rendered again since then.
 */
export async function trackRerenders(list: Locator, prefix: string): Promise<() => Promise<(string | null)[]>> {
  const trackedRows = await list.evaluateHandle((element, start) => {
    // React stores the props of the last render on every DOM element. New props mean that the row has rendered again.
    const lastProps = (row: Element) => Object.entries(row).find(([name]) => name.startsWith('__reactProps'))?.[1] as unknown;
    const rows = Array.from(element.querySelectorAll(`[data-testid^="${start}"]`), (row) => ({ row, from: lastProps(row) }));
    return () =>
      rows
        .filter(({ row, from }) => row.isConnected && lastProps(row) !== from)
        .map(({ row }) => row.getAttribute('data-testid'));
  }, prefix);
  return () => trackedRows.evaluate((listRerendered) => listRerendered());
}
