import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

import { chromium } from '@playwright/test';
import type { Browser } from '@playwright/test';

import { withService } from '../../e2e/withService';

const RUNS = 5;
const SLOWED = 4;
const TABS = ['Home', 'Feed', 'Notifications', 'Profile'];

const median = (values: number[]): number => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

/** The scripts that the page names itself: what must be there before anything is drawn. */
function startBundle(folder: string): { size: number; gzip: number } {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const files = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path = '']) => readFileSync(join(folder, path)));
  return {
    size: files.reduce((sum, file) => sum + file.length, 0),
    gzip: files.reduce((sum, file) => sum + gzipSync(file).length, 0),
  };
}

/** Whether each tab is drawn with nothing over it, so that a press reaches it. */
function canPressAll(tabs: readonly string[]): boolean {
  const labels = Array.from(document.querySelectorAll('[role="tab"], [role="tablist"] a'));
  return tabs.every((name) => {
    const tab = labels.find((label) => label.textContent?.includes(name));
    if (!tab) return false;
    const { left, top, width, height } = tab.getBoundingClientRect();
    const hit = document.elementFromPoint(left + width / 2, top + height / 2);
    return hit !== null && tab.contains(hit);
  });
}

async function oneStart(browser: Browser, address: string): Promise<{ time: number; heap: number }> {
  const context = await browser.newContext({ viewport: { width: 360, height: 640 } });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  const began = performance.now();
  await page.goto(address, { waitUntil: 'commit' });
  // In the page itself: four clicks from outside, one after the other, would mostly time themselves.
  await page.waitForFunction(canPressAll, TABS, { polling: 'raf', timeout: 60_000 });
  const time = performance.now() - began;
  await devtools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devtools.send('Runtime.getHeapUsage');
  await context.close();
  return { time, heap: usedSize };
}

async function figures(browser: Browser, name: string, folder: string) {
  const { size, gzip } = startBundle(folder);
  const starts: { time: number; heap: number }[] = [];
  await withService(folder, async (address) => {
    for (let run = 0; run < RUNS; run += 1) starts.push(await oneStart(browser, address));
  });
  return {
    '': name,
    'start bundle KB': Math.round(size / 1024),
    'gzip KB': Math.round(gzip / 1024),
    'tabs ready ms': Math.round(median(starts.map(({ time }) => time))),
    'heap MB': Number((median(starts.map(({ heap }) => heap)) / 1024 / 1024).toFixed(1)),
  };
}

/** How long the frames take while a member scrolls fast through 500 posts. */
async function scrolling(browser: Browser, folder: string) {
  const frames: number[] = [];
  await withService(folder, async (address) => {
    const path = '/v1/timeline/topic';
    const response = await fetch(`${address}${path}?id_topic=2&start=0&limit=50`);
    const { result } = (await response.json()) as { result: object[] };
    const posts = Array.from({ length: 500 }, (_, index) => ({ ...result[index % result.length], id_timeline: 50000 + index }));
    await fetch(`${address}/__control/answers`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ path, body: { code: 200, result: posts } }),
    });

    const page = await browser.newPage({ viewport: { width: 360, height: 640 } });
    await page.goto(address);
    await page.getByRole('tab', { name: 'Feed' }).click();
    await page.getByTestId('post-50000').waitFor();
    await page.waitForTimeout(1000);
    const devtools = await page.context().newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
    frames.push(...(await page.getByTestId('feed').first().evaluate(async (list) => {
      const times: number[] = [];
      for (let last = 0, step = 0; step <= 400; step += 1) {
        list.scrollBy(0, 80);
        const now = await new Promise<number>((done) => requestAnimationFrame(done));
        if (step) times.push(now - last);
        last = now;
      }
      return times;
    })));
    await page.close();
  });
  return {
    'median frame ms': Math.round(median(frames)),
    'longest frame ms': Math.round(Math.max(...frames)),
    'frames over 50 ms': frames.filter((time) => time > 50).length,
  };
}

async function main() {
  const [app = '', empty = ''] = process.argv.slice(2);
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  try {
    console.table([await figures(browser, 'Velumo', app), await figures(browser, 'empty app', empty)]);
    console.table([await scrolling(browser, app)]);
    console.log(`CPU slowed ${SLOWED} times, median of ${RUNS} starts with nothing cached.`);
  } finally {
    await browser.close();
  }
}

void main();
