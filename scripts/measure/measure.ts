import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

import { chromium } from '@playwright/test';
import type { Browser, BrowserContext } from '@playwright/test';

import { appIn } from '../../e2e/fixtures';
import { Control } from '../../test/control';
import { withService } from '../../test/withService';

import { heavyScreens } from './heavyScreens';
import type { HeavyScreen } from './heavyScreens';
import { longestFrame, CPU_SLOWDOWN } from './longestFrame';

const RUNS = 5;
/** Number of rows in the lists that `extendList` creates. The ids of these rows start at `FIRST_ID`. */
const LIST_LENGTH = 500;
const FIRST_ID = 50_000;
/** A slow mobile connection. The throughput is in bytes per second, the latency in milliseconds. */
const SLOW_NETWORK = { offline: false, latency: 150, downloadThroughput: 1.5e6 / 8, uploadThroughput: 1.5e6 / 8 };
const TABS = ['Home', 'Feed', 'Notifications', 'Profile'];

const median = (values: number[]): number => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

/** Returns the total size of the scripts in the HTML page, in bytes. The app is invisible until all of them are loaded. */
function startBundle(folder: string): { size: number; gzip: number } {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const files = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path = '']) => readFileSync(join(folder, path)));
  return {
    size: files.reduce((sum, file) => sum + file.length, 0),
    gzip: files.reduce((sum, file) => sum + gzipSync(file).length, 0),
  };
}

/** Returns true if all tabs are visible and nothing covers them. */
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

/** Returns true if Home has loaded its cards and nothing covers them. */
function hasCards(): boolean {
  const home = document.querySelector('[data-testid="ExploreScreen"]');
  const inFront = document.elementFromPoint(window.innerWidth / 2, window.innerHeight / 2);
  return home !== null && home.contains(inFront) && !home.querySelector('[aria-busy="true"]');
}

const newPhone = (browser: Browser) => browser.newContext({ viewport: { width: 360, height: 640 } });

/**
 * Opens the app as on a slow phone. The returned function `until` waits until a condition is true in the page, and resolves
 * with the time since the start, in milliseconds.
 */
async function openSlowed(context: BrowserContext, url: string, network?: typeof SLOW_NETWORK) {
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
  if (network) await devtools.send('Network.emulateNetworkConditions', network);
  const began = performance.now();
  await page.goto(url, { waitUntil: 'commit' });
  const until = async (condition: (tabs: readonly string[]) => boolean) => {
    await page.waitForFunction(condition, TABS, { polling: 'raf', timeout: 60_000 });
    return performance.now() - began;
  };
  return { page, devtools, until };
}

async function measureStart(browser: Browser, url: string): Promise<{ time: number; heap: number }> {
  const context = await newPhone(browser);
  const { devtools, until } = await openSlowed(context, url);
  const time = await until(canPressAll);
  await devtools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devtools.send('Runtime.getHeapUsage');
  await context.close();
  return { time, heap: usedSize };
}

async function measureBuild(browser: Browser, name: string, folder: string) {
  const { size, gzip } = startBundle(folder);
  const starts: { time: number; heap: number }[] = [];
  await withService(folder, async (url) => {
    for (let run = 0; run < RUNS; run += 1) starts.push(await measureStart(browser, url));
  });
  return {
    '': name,
    'start bundle KB': Math.round(size / 1024),
    'gzip KB': Math.round(gzip / 1024),
    'tabs ready ms': Math.round(median(starts.map(({ time }) => time))),
    'heap MB': Number((median(starts.map(({ heap }) => heap)) / 1024 / 1024).toFixed(1)),
  };
}

/** Measures how long the app takes to start on a slow connection: the first time, and again in the same browser. */
async function measureVisits(browser: Browser, url: string) {
  const times: { tabs: number; cards: number }[][] = [[], []];
  for (let run = 0; run < RUNS; run += 1) {
    const context = await newPhone(browser);
    for (const visit of times) {
      const { page, until } = await openSlowed(context, url, SLOW_NETWORK);
      const [tabs, cards] = await Promise.all([until(canPressAll), until(hasCards)]);
      visit.push({ tabs, cards });
      await page.close();
    }
    await context.close();
  }
  return ['first visit', 'later visit'].map((name, index) => ({
    '': name,
    'tabs ready ms': Math.round(median(times[index]?.map(({ tabs }) => tabs) ?? [])),
    "Home's cards ms": Math.round(median(times[index]?.map(({ cards }) => cards) ?? [])),
  }));
}

/** Makes the service return 500 rows for this path: copies of its sample data with new ids. */
async function extendList(control: Control, { path, list, id, query }: NonNullable<HeavyScreen['longList']>) {
  const response = await fetch(`${control.url}${path}&start=0&limit=50`);
  const { result } = (await response.json()) as { result: object[] & Record<string, object[] | undefined> };
  const sample = (list ? result[list] : result) ?? [];
  if (!sample.length) throw new Error(`The service has returned no rows for ${path}. Correct this path in heavyScreens.ts.`);
  const rows = Array.from({ length: LIST_LENGTH }, (_, index) => ({ ...sample[index % sample.length], [id]: FIRST_ID + index }));
  await control.mock({
    path: path.replace(/\?.*/, ''),
    query,
    body: { code: 200, result: list ? { ...result, [list]: rows } : rows },
  });
}

async function measureScrolling(browser: Browser, url: string, screen: HeavyScreen) {
  const control = new Control(url);
  await control.reset();
  if (screen.longList) await extendList(control, screen.longList);
  for (const response of screen.mockResponses ?? []) await control.mock(response);
  const page = await browser.newPage({ baseURL: url, viewport: { width: 360, height: 640 } });
  // Define the function `__name` in the page. The tool `tsx`, which runs this script, adds calls of `__name` to the code, and
  // some of the code runs in the page.
  await page.addInitScript('globalThis.__name = (it) => it');
  const { idUser = '812', route, parameters } = screen;
  await appIn(page, url).openAt(idUser, route, parameters);
  await screen.prepare?.(page);
  const longest = await longestFrame(page, screen);
  await page.close();
  return { '': screen.name, 'longest frame ms': Math.round(longest), 'aim ms': 50 };
}

async function main() {
  const [app = '', empty = '', wanted = ''] = process.argv.slice(2);
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  try {
    if (!wanted) {
      console.table([await measureBuild(browser, 'Velumo', app), await measureBuild(browser, 'empty app', empty)]);
      console.log(`The median of ${RUNS} starts without a cache, on a CPU that is slowed down ${CPU_SLOWDOWN} times.`);
      await withService(app, async (url) => console.table(await measureVisits(browser, url)));
      console.log('The same on a slow connection: 1.5 Mbit/s, with a latency of 150 ms.');
    }
    await withService(app, async (url) => {
      const rows = [];
      for (const screen of heavyScreens) {
        if (`${screen.name} ${screen.route}`.includes(wanted)) rows.push(await measureScrolling(browser, url, screen));
      }
      console.table(rows);
      console.log(`In each frame, the list scrolled by 80 px, or a letter was typed. CPU slowed down ${CPU_SLOWDOWN} times.`);
    });
  } finally {
    await browser.close();
  }
}

void main();
