// Runs the app in a browser, together with the local service.
import { EventEmitter, once } from 'node:events';
import { readdirSync, watch } from 'node:fs';
import { dirname, join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';

import { fingerprint } from './buildCache.mjs';
import { EXPO, exportWeb, GALLERY_ENTRY, QUIET } from './builds.mjs';
import { freePort, waitForServer, lanAddress } from './network.mjs';
import { start, stopAll, TSX } from './processes.mjs';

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

/**
 * Resolves when the bundler has built the file at this URL. If the build fails, the bundler prints the error, and the next
 * change of a file starts another attempt.
 */
async function bundled(url) {
  const sources = () => fingerprint([dirname(GALLERY_ENTRY)]);
  while (!(await fetch(url, { method: 'HEAD' })).ok) {
    console.log('\n  The build failed. It starts again when you save a file.\n');
    const failedSources = sources();
    // Wait until a file has changed, and then for another 500 ms, because the bundler notices the change a little later.
    for (let isChanged = false; !isChanged; await pause(500)) isChanged = sources() !== failedSources;
  }
}

/** Starts the local service, and the app in development mode, which updates whenever a file is saved. */
export async function develop({ lan, kit = false }) {
  const host = lan ? lanAddress() : '127.0.0.1';
  const apiPort = await freePort(Number(process.env.PORT ?? 4000));
  const appPort = await freePort(8081);
  void keepServing({ port: apiPort, lan });
  const parameters = ['start', '--web', lan ? '--lan' : '--localhost', '--port', String(appPort)];
  const metro = start(process.execPath, ['--require', './scripts/filterBundlerOutput.js', EXPO, ...parameters], {
    env: {
      ...QUIET,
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
  if (!(await waitForServer(url, 120))) throw new Error(`The bundler didn't start: no response from ${url} within 2 minutes`);
  // Building the first bundle takes a while. Request it now, so that it is ready when somebody opens the app.
  const page = await (await fetch(url)).text();
  const bundle = /<script src="([^"]+)"/.exec(page)?.[1];
  if (bundle) await bundled(new URL(bundle, url));
  console.log(`\n  ${kit ? 'The gallery' : 'Velumo'} is running. Open ${url} in your browser.`);
  console.log(`  The local service answers at http://${host}:${apiPort}. Press Ctrl+C to stop both.\n`);
}

/** Builds the app, and serves it together with the local service. */
export async function serve({ lan }) {
  const port = Number(process.env.PORT ?? 4000);
  const dist = await exportWeb();
  const child = service({ port, dist, lan });
  child.on('exit', (code) => process.exit(code ?? 1));
  const url = `http://127.0.0.1:${port}`;
  if (!(await waitForServer(url, 120)))
    throw new Error(`The local service didn't start: no response from ${url} within 2 minutes`);
  console.log(`\n  Velumo is running. Open ${url} in your browser.\n`);
}
