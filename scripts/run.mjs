// Runs every command of the project. This file can't import packages, because on a new machine none are installed yet.
import { Buffer } from 'node:buffer';
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { EventEmitter, once } from 'node:events';
import {
  existsSync,
  mkdirSync,
  readFileSync,
  readdirSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  watch,
  writeFileSync,
} from 'node:fs';
import { createServer } from 'node:net';
import { availableParallelism, constants, networkInterfaces, totalmem } from 'node:os';
import { dirname, join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

import { buildSettings } from './buildSettings.js';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
process.chdir(root);

const EXPO = 'node_modules/expo/bin/cli';
const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
const [command = 'help', ...args] = process.argv.slice(2);
const children = new Set();

// Tests ignore the settings for a real service. Otherwise, they would publish posts and place orders there.
const isTest = ['all', 'check', 'e2e', 'measure', 'phones', 'test'].includes(command);
if (isTest) {
  for (const name of Object.keys(process.env)) if (/^(EXPO_PUBLIC|VELUMO)_/.test(name)) delete process.env[name];
  process.env.EXPO_NO_DOTENV = '1';
}

function start(name, parameters, { env = {}, ...options } = {}) {
  const child = spawn(name, parameters, { stdio: 'inherit', env: { ...process.env, ...env }, ...options });
  children.add(child);
  child.on('exit', () => children.delete(child));
  return child;
}

function ended(child) {
  return new Promise((resolve, reject) => {
    child.on('error', reject);
    child.on('close', (code, signal) =>
      code === 0
        ? resolve()
        : reject(new Error(`This command failed (${signal ?? `exit code ${code}`}): ${child.spawnargs.join(' ').slice(0, 120)}`)),
    );
  });
}

const run = (name, parameters, options) => ended(start(name, parameters, options));

const node = (parameters, options) => run(process.execPath, parameters, options);

/**
 * Runs a command, and prints its output all at once when it has ended. So the outputs of commands that run at the same time
 * don't mix.
 */
async function runBuffered(title, parameters, env = {}) {
  const began = Date.now();
  const child = start(process.execPath, parameters, {
    env: { ...(process.stdout.isTTY ? { FORCE_COLOR: '1' } : {}), ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  const output = [];
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (part) => output.push(part));
  const failure = await ended(child).then(
    () => undefined,
    (error) => error,
  );
  const seconds = Math.round((Date.now() - began) / 1000);
  console.log(`\n${failure ? '✗' : '✓'} ${title} (${seconds} s)\n${Buffer.concat(output)}`);
  if (failure) throw failure;
}

/** Returns the results of all tasks. If some have failed, throws one error with all their messages. */
function allOf(results) {
  const failed = results.filter(({ status }) => status === 'rejected');
  if (failed.length > 0) throw new Error(failed.map(({ reason }) => reason.message).join('\n'));
  return results.map(({ value }) => value);
}

const inParallel = async (...tasks) => allOf(await Promise.allSettled(tasks.map((task) => task())));

/** The memory that this process can use. In a container, this may be less than the memory of the machine. */
const memoryInGb = Math.min(totalmem(), process.constrainedMemory?.() || Infinity) / 2 ** 30;

/** Runs tasks that need several GB of memory each. On a machine with less than 12 GB, they run one after the other. */
async function inParallelIfMemoryAllows(...tasks) {
  if (memoryInGb >= 12) return inParallel(...tasks);
  const results = [];
  for (const task of tasks) results.push(...(await Promise.allSettled([task()])));
  return allOf(results);
}

function stopAll() {
  for (const child of children) child.kill('SIGTERM');
}
// If this process is stopped, stop its child processes, too. npm sends these signals only to the shell in which it runs a
// script. So some npm scripts begin with `exec`, which replaces the shell with this process.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
  process.on(signal, () => {
    stopAll();
    process.exit(128 + constants.signals[signal]);
  });
}

/**
 * Installs the packages if the lock file, a patch or npm's list of installed packages has changed since the last time. The
 * lock file isn't enough: if somebody updates a package and then reverts the lock file, the update is still installed.
 */
async function install() {
  const stamp = 'node_modules/.setup';
  const files = [
    'package-lock.json',
    'node_modules/.package-lock.json',
    ...readdirSync('patches').map((name) => join('patches', name)),
  ];
  const state = () => files.reduce((hash, file) => hash.update(readFileSync(file)), createHash('sha1')).digest('hex');
  const isDone = () => existsSync(stamp) && files.every((file) => existsSync(file)) && readFileSync(stamp, 'utf8') === state();
  if (isDone()) return;
  // Two commands that are started together must not install at the same time.
  const lock = '.installing';
  const isTaken = () => existsSync(lock) && Date.now() - statSync(lock).mtimeMs < 5 * 60_000;
  while (isTaken()) await pause(500);
  if (isDone()) return;
  writeFileSync(lock, String(process.pid));
  try {
    console.log('Installing packages (about a minute) …');
    await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
    writeFileSync(stamp, state());
  } finally {
    rmSync(lock, { force: true });
  }
}

/** Expo reads settings from these files, except for tests. */
const SETTING_FILES = ['.env', '.env.local', '.env.production', '.env.production.local'];

/** The files and folders that a build depends on. */
const BUILD_INPUTS = [
  'app',
  'core',
  'ui',
  'features',
  'assets',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'patches',
  'scripts/run.mjs',
  ...(isTest ? [] : SETTING_FILES),
];

function fingerprint(paths) {
  const hash = createHash('sha1').update(buildSettings());
  const visit = (path) => {
    if (!existsSync(path)) return;
    if (statSync(path).isDirectory()) {
      for (const name of readdirSync(path).sort()) visit(join(path, name));
    } else if (!/\.test\.tsx?$/.test(path)) {
      hash.update(path).update('\0').update(readFileSync(path));
    }
  };
  paths.forEach(visit);
  return hash.digest('hex').slice(0, 12);
}

async function exportApp(options, folder, env = {}) {
  await node([EXPO, 'export', ...options, '--output-dir', folder], {
    env: { ...quiet, CI: '1', ...env },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}

/**
 * Creates a folder and calls `fill` to write its files. The folder gets its final name only when it is complete. So no other
 * command can use an unfinished folder.
 */
async function createFolder(folder, fill) {
  const unfinished = `${folder}-unfinished-${process.pid}`;
  mkdirSync(unfinished, { recursive: true });
  await fill(unfinished);
  if (existsSync(folder)) rmSync(unfinished, { recursive: true });
  else renameSync(unfinished, folder);
}

const BUILDS = 'dist-builds';
const GALLERY_ENTRY = 'gallery/index.ts';
const EMPTY_APP = 'scripts/measure/emptyApp.tsx';
const MAX_CACHED_BUILDS = 6;

/**
 * Returns the folder with a build of the current files and settings. If this build doesn't exist yet, calls `build` to create
 * it. `build` receives the path of the folder to write to.
 */
async function cachedBuild(kind, title, sources, build) {
  const name = `${kind}-${fingerprint(sources)}`;
  const folder = join(BUILDS, name);
  if (existsSync(folder)) {
    const now = new Date();
    utimesSync(folder, now, now);
    return folder;
  }
  console.log(`Building for ${title} …`);
  await createFolder(folder, build);
  const builds = readdirSync(BUILDS)
    .map((entry) => ({ entry, at: statSync(join(BUILDS, entry), { throwIfNoEntry: false })?.mtimeMs ?? Infinity }))
    .sort((a, b) => b.at - a.at);
  for (const { entry, at } of builds.slice(MAX_CACHED_BUILDS)) {
    // Keep builds that were used in the last hour, because another command may still be serving them.
    if (Date.now() - at > 3_600_000) rmSync(join(BUILDS, entry), { recursive: true, force: true });
  }
  return folder;
}

/**
 * Removes a `<script>` element from the HTML page of a build, because it would delay the first screen. This script contains
 * the code that several screens share. `app/asyncRequire.js` loads it instead.
 */
function deferShared(folder) {
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  writeFileSync(page, html.replace(/<script src="([^"]+\/__common-[^"]+)" defer>/, '<script>window.velumoShared="$1"'));
}

function exportWeb(entry) {
  const kind = entry ? dirname(entry).replace(/\W/g, '-') : 'app';
  return cachedBuild(
    kind,
    `the browser: ${entry ?? 'the app'}`,
    entry ? [...BUILD_INPUTS, dirname(entry)] : BUILD_INPUTS,
    async (folder) => {
      await exportApp(['--platform', 'web'], folder, entry && { VELUMO_ENTRY: entry });
      deferShared(folder);
    },
  );
}

/** Builds the JavaScript code for phones, as `android.js` and `ios.js`. A release contains the same code, but compiled. */
const exportPhones = () =>
  cachedBuild('phones', 'phones', BUILD_INPUTS, async (folder) => {
    // Without a key for Branch, the link service, the app would ignore all links. The simulated phone accepts any key.
    const env = { EXPO_PUBLIC_BRANCH_KEY: 'key' };
    await exportApp(['--platform', 'android', '--platform', 'ios', '--no-minify', '--no-bytecode'], folder, env);
    for (const os of ['android', 'ios']) {
      const scripts = join(folder, '_expo/static/js', os);
      renameSync(join(scripts, readdirSync(scripts)[0]), join(folder, `${os}.js`));
    }
  });

const TSX = 'node_modules/tsx/dist/cli.mjs';

function service({ port, dist, lan }) {
  const parameters = [TSX, 'service/main.ts', ...(dist ? ['--dist', dist] : []), ...(lan ? ['--lan'] : [])];
  return start(process.execPath, parameters, { env: { PORT: String(port) } });
}

const isCode = (name) => /\.ts$/.test(name);

/** Runs the local service. Restarts it when one of its files has changed, and when somebody presses Return. */
async function keepServing(parameters) {
  const restarts = new EventEmitter();
  // Each folder is watched separately, because a recursive watch misses files that an editor replaces.
  const files = readdirSync('service', { recursive: true }).filter(isCode);
  for (const folder of new Set(files.map((name) => dirname(join('service', name))))) {
    watch(folder, (_, name) => isCode(name) && restarts.emit('restart'));
  }
  // A separate process reads the pressed keys. If this command runs in the background, reading from the terminal causes the
  // signal TTIN, which would suspend the command and the service. The separate process ignores this signal, and simply ends.
  const keys = start('sh', ['-c', "trap '' TTIN; exec cat"], { stdio: ['inherit', 'pipe', 'ignore'] });
  keys.stdout.on('data', () => restarts.emit('restart'));
  for (;;) {
    const child = service(parameters);
    const end = once(child, 'exit');
    await once(restarts, 'restart');
    child.kill();
    await end;
  }
}

async function isReachable(url, seconds) {
  for (const end = Date.now() + seconds * 1000; Date.now() < end;) {
    try {
      const response = await fetch(url);
      await response.arrayBuffer();
      if (response.ok) return true;
    } catch {
      // The server hasn't started yet.
    }
    await pause(200);
  }
  return false;
}

const isFree = (port) =>
  new Promise((resolve) => {
    const probe = createServer().once('error', () => resolve(false));
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });

async function freePort(wanted) {
  for (let port = wanted; port < wanted + 50; port += 1) if (await isFree(port)) return port;
  throw new Error(`All ports from ${wanted} to ${wanted + 49} are in use. Stop a program that uses one of them.`);
}

function lanAddress() {
  const network = Object.values(networkInterfaces())
    .flat()
    .find((entry) => entry.family === 'IPv4' && !entry.internal);
  return network?.address ?? '127.0.0.1';
}

/**
 * Resolves when the bundler has built the file at this URL. If the build fails, the bundler prints the error, and the next
 * change of a file starts another attempt.
 */
async function bundled(url) {
  const sources = [...BUILD_INPUTS, dirname(GALLERY_ENTRY)];
  while (!(await fetch(url, { method: 'HEAD' })).ok) {
    console.log('\n  The build failed. It starts again when you save a file.\n');
    const failedSources = fingerprint(sources);
    // Wait until a file has changed, and then for another 500 ms, because the bundler notices the change a little later.
    for (let isChanged = false; !isChanged; await pause(500)) isChanged = fingerprint(sources) !== failedSources;
  }
}

/** Starts the local service, and the app in development mode, which updates whenever a file is saved. */
async function develop({ kit = false } = {}) {
  const lan = args.includes('--lan');
  const host = lan ? lanAddress() : '127.0.0.1';
  const apiPort = await freePort(Number(process.env.PORT ?? 4000));
  const appPort = await freePort(8081);
  void keepServing({ port: apiPort, lan });
  const parameters = ['start', '--web', lan ? '--lan' : '--localhost', '--port', String(appPort)];
  const metro = start(process.execPath, ['--require', './scripts/filterBundlerOutput.js', EXPO, ...parameters], {
    env: {
      ...quiet,
      BROWSER: 'none',
      EXPO_PUBLIC_LOCAL_SERVICE: `http://${host}:${apiPort}/`,
      ...(kit ? { VELUMO_ENTRY: GALLERY_ENTRY } : {}),
    },
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  metro.on('exit', (code) => {
    stopAll();
    process.exit(code ?? 1);
  });
  const url = `http://${host}:${appPort}`;
  if (!(await isReachable(url, 120))) throw new Error(`The bundler didn't start: no response from ${url} within 2 minutes`);
  // Building the first bundle takes a while. Request it now, so that it is ready when somebody opens the app.
  const page = await (await fetch(url)).text();
  const bundle = /<script src="([^"]+)"/.exec(page)?.[1];
  if (bundle) await bundled(new URL(bundle, url));
  console.log(`\n  ${kit ? 'The gallery' : 'Velumo'} is running. Open ${url} in your browser.`);
  console.log(`  The local service answers at http://${host}:${apiPort}. Press Ctrl+C to stop both.\n`);
}

async function serve() {
  const port = Number(process.env.PORT ?? 4000);
  const dist = await exportWeb();
  const child = service({ port, dist, lan: args.includes('--lan') });
  child.on('exit', (code) => process.exit(code ?? 1));
  const url = `http://127.0.0.1:${port}`;
  if (!(await isReachable(url, 120))) throw new Error(`The local service didn't start: no response from ${url} within 2 minutes`);
  console.log(`\n  Velumo is running. Open ${url} in your browser.\n`);
}

const ESLINT = 'node_modules/eslint/bin/eslint.js';
const PRETTIER = 'node_modules/prettier/bin/prettier.cjs';

const check = () =>
  inParallel(
    () => runBuffered('Types', ['node_modules/typescript/bin/tsc', '--noEmit', '-p', '.']),
    // Don't use ESLint's cache here. A change in one file can cause an error in another file, and the cache would hide this
    // error.
    () => runBuffered('Lint', [ESLINT, '--max-warnings', '0', '.']),
    () => runBuffered('Format', [PRETTIER, '--check', '--log-level', 'warn', '.']),
    () => runBuffered('Unit tests', ['node_modules/jest/bin/jest.js']),
  );

async function format() {
  await node([ESLINT, '--fix', '.']);
  await node([PRETTIER, '--write', '--log-level', 'warn', '.']);
}

/**
 * Returns the environment variables with which Playwright finds a browser. Call this before building anything, because it
 * throws an error if there is no browser for this system.
 */
async function browserSettings() {
  if (process.env.CHROMIUM) return {};
  if (`${process.platform} ${process.arch}` !== 'linux x64')
    throw new Error(
      'The browser that comes with the tests needs Linux on x64. Use your own Chrome or Chromium: set the environment variable CHROMIUM to the path of the program.',
    );
  const folder = join(root, 'node_modules/.cache/chromium');
  if (!existsSync(folder)) {
    await createFolder(folder, async (unfinished) => {
      // The package unpacks its files into the folder for temporary files. It also contains the system libraries that Chromium
      // needs, but unpacks them only on AWS Lambda, which it recognises by `AWS_LAMBDA_JS_RUNTIME`.
      const env = { TMPDIR: unfinished, AWS_LAMBDA_JS_RUNTIME: 'nodejs24.x' };
      await node(['-e', "import('@sparticuz/chromium').then((chromium) => chromium.default.executablePath())"], { env });
      // With the `fonts.conf` of the package, Chromium only looks for fonts in `/tmp/fonts`. So correct this path.
      const fonts = join(unfinished, 'fonts/fonts.conf');
      writeFileSync(fonts, readFileSync(fonts, 'utf8').replace('<dir>/tmp/fonts', '<dir prefix="relative">fonts'));
    });
  }
  return {
    CHROMIUM: join(folder, 'chromium'),
    LD_LIBRARY_PATH: join(folder, 'al2023/lib'),
    FONTCONFIG_PATH: join(folder, 'fonts'),
  };
}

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

async function e2e(browser, [app, gallery]) {
  await node(['node_modules/@playwright/test/cli.js', 'test', ...args], {
    env: {
      WORKERS: process.env.WORKERS ?? String(workers()),
      ...browser,
      VELUMO_APP: app,
      VELUMO_GALLERY: gallery,
    },
  });
}

const COMPILERS = { darwin: 'osx-bin', linux: 'linux64-bin' };

/** Builds the code for phones. Then runs the tests of `phone/`, and checks that the code can be compiled for a release. */
async function phones() {
  const folder = await exportPhones();
  const compiler = `node_modules/hermes-compiler/hermesc/${COMPILERS[process.platform]}/hermesc`;
  const compile = (os) =>
    run(compiler, ['-w', '-O', '-emit-binary', '-out', join(folder, `${os}.hbc`), join(folder, `${os}.js`)]);
  // The end-to-end tests may run at the same time, so use only half of the workers.
  const env = { WORKERS: process.env.WORKERS ?? String(Math.ceil(workers() / 2)), VELUMO_PHONES: folder };
  const tests = ['node_modules/@playwright/test/cli.js', 'test', '-c', 'phone/playwright.config.ts', ...args];
  await inParallel(
    () => compile('android'),
    () => compile('ios'),
    () => runBuffered('Phone tests', tests, env),
  );
}

async function measure() {
  const browser = await browserSettings();
  const folders = [await exportWeb(), await exportWeb(EMPTY_APP)];
  await node([TSX, 'scripts/measure/measure.ts', ...folders, ...args], { env: browser });
}

/**
 * Step 1 runs the checks, and builds the app and the gallery of components. Step 2 runs the end-to-end tests and
 * `extraTasks`. If there is enough memory, the tasks of a step run at the same time.
 */
async function test(...extraTasks) {
  const browser = await browserSettings();
  const [, buildFolders] = await inParallelIfMemoryAllows(check, builds);
  await inParallelIfMemoryAllows(() => e2e(browser, buildFolders), ...extraTasks);
}

const commands = {
  start: () => develop(),
  kit: () => develop({ kit: true }),
  serve,
  check,
  format,
  e2e: async () => e2e(await browserSettings(), await builds()),
  export: async () => console.log(await exportWeb(args.includes('--kit') ? GALLERY_ENTRY : undefined)),
  phones,
  measure,
  test: () => test(),
  all: () => test(phones),
};

const chosen = commands[command];
if (!chosen) {
  console.log(`Usage: node scripts/run.mjs ${Object.keys(commands).join(' | ')}`);
  process.exit(2);
}
try {
  await install();
  await chosen();
} catch (error) {
  console.error(`\n${error.message}`);
  stopAll();
  process.exit(1);
}
