// Runs the tests that need a browser. Before that, builds what they test.
import { availableParallelism } from 'node:os';
import { join } from 'node:path';

import { exportPhones, exportWeb, GALLERY_ENTRY } from './builds.mjs';
import { check } from './checks.mjs';
import { inParallel, inParallelIfMemoryAllows, memoryInGb, node, run, nodeBuffered, TSX } from './processes.mjs';
import { browserSettings } from './testBrowser.mjs';

const PLAYWRIGHT = 'node_modules/@playwright/test/cli.js';
const COMPILERS = { darwin: 'osx-bin', linux: 'linux64-bin' };

const builds = () =>
  inParallelIfMemoryAllows(
    () => exportWeb(),
    () => exportWeb(GALLERY_ENTRY),
  );

/**
 * Returns the number of tests that run at the same time. Each of them needs a browser and two services, together about 1 GB.
 * The tests may use half of the memory. Outside of CI, half of the cores stay free for the person who works on the machine.
 */
const workers = () =>
  Math.max(1, Math.min(process.env.CI ? availableParallelism() : availableParallelism() / 2, memoryInGb / 2) | 0);

async function endToEndTests(args, browser, [app, gallery]) {
  await node([PLAYWRIGHT, 'test', ...args], {
    env: {
      WORKERS: process.env.WORKERS ?? String(workers()),
      ...browser,
      VELUMO_APP: app,
      VELUMO_GALLERY: gallery,
    },
  });
}

/** Runs the end-to-end tests. `args` are passed to Playwright, for example the path of one file. */
export const e2e = async (args) => endToEndTests(args, await browserSettings(), await builds());

/** Builds the code for phones. Then runs the tests of `phone/`, and checks that the code can be compiled for a release. */
export async function phones(args) {
  const folder = await exportPhones();
  const compiler = `node_modules/hermes-compiler/hermesc/${COMPILERS[process.platform]}/hermesc`;
  const compile = (os) =>
    run(compiler, ['-w', '-O', '-emit-binary', '-out', join(folder, `${os}.hbc`), join(folder, `${os}.js`)]);
  // The end-to-end tests may run at the same time, so use only half of the workers.
  const env = { WORKERS: process.env.WORKERS ?? String(Math.ceil(workers() / 2)), VELUMO_PHONES: folder };
  await inParallel(
    () => compile('android'),
    () => compile('ios'),
    () => nodeBuffered('Phone tests', [PLAYWRIGHT, 'test', '-c', 'phone/playwright.config.ts', ...args], env),
  );
}

/** Measures the speed of the app in a browser, and compares it with an empty app. */
export async function measure(args) {
  const browser = await browserSettings();
  const folders = [await exportWeb(), await exportWeb('scripts/measure/emptyApp.tsx')];
  await node([TSX, 'scripts/measure/measure.ts', ...folders, ...args], { env: browser });
}

/**
 * Step 1 runs the checks, and builds the app and the gallery of components. Step 2 runs the end-to-end tests and
 * `extraTasks`. If there is enough memory, the tasks of a step run at the same time.
 */
export async function test(args, ...extraTasks) {
  const browser = await browserSettings();
  const [, buildFolders] = await inParallelIfMemoryAllows(check, builds);
  await inParallelIfMemoryAllows(() => endToEndTests(args, browser, buildFolders), ...extraTasks);
}
